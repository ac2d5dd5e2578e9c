/**
 * Counts draw calls as `graphics.calls`. Runs before the page's scripts. `graphics.idle` skips the drawing, which
 * excludes it from measurements.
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
