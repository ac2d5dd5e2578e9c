/**
 * Runs in a page before its scripts: counts what the graphics card is asked to draw, as `graphics`. With `graphics.idle`
 * it draws nothing, so that a machine without a graphics card measures the game's own work.
 */
(() => {
  const gl = WebGL2RenderingContext.prototype;
  const counted = (window.graphics = { calls: 0, idle: false });
  for (const name of ["drawElements", "drawArrays", "drawElementsInstanced", "drawArraysInstanced"]) {
    const draw = gl[name];
    gl[name] = function count(...args) {
      counted.calls++;
      if (!counted.idle) draw.apply(this, args);
    };
  }
})();
