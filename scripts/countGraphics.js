/**
 * Runs in a page before its scripts: counts what the graphics card is asked for, as `graphics`. With `graphics.idle` it
 * draws nothing, so that a machine without a graphics card measures the game's own work.
 */
(() => {
  const gl = WebGL2RenderingContext.prototype;
  const MB = 2 ** 20;
  /** Bytes of a pixel by internal format; all others have four. */
  const BYTES = { [gl.R8]: 1, [gl.LUMINANCE]: 1, [gl.ALPHA]: 1, [gl.RG8]: 2, [gl.RGBA16F]: 8, [gl.RGBA32F]: 16, [gl.DEPTH_COMPONENT16]: 2 };
  /** Bytes of each texture: by face, then level. */
  const textures = new Map();
  // Bytes by renderbuffer. Vertex and index buffers aren't counted.
  const buffers = new Map();
  // The texture last bound to each slot, as uploads name only a target and not the texture.
  const bound = new Map();
  let unit = 0;
  // Key of a binding point: texture unit and target. Uploads to a cube map name one of its six
  // faces, but binding names the cube map, so faces are mapped to it.
  const slot = (target) => `${unit}:${target >= gl.TEXTURE_CUBE_MAP_POSITIVE_X && target <= gl.TEXTURE_CUBE_MAP_NEGATIVE_Z ? gl.TEXTURE_CUBE_MAP : target}`;
  const sum = (numbers) => [...numbers].reduce((total, number) => total + number, 0);

  const counted = { calls: 0, triangles: 0, idle: false, textures: () => sum([...textures.values()].map((levels) => sum(levels.values()))) / MB, buffers: () => sum(buffers.values()) / MB };
  const sizes = new Map();
  counted.list = () => [...textures].map(([texture, levels]) => ({ size: sizes.get(texture), mb: sum(levels.values()) / MB }));
  window.graphics = counted;

  // Wraps a method of the prototype, so that `note` sees the arguments first. Only a result of
  // exactly `false` skips the real call.
  const before = (name, note) => {
    const original = gl[name];
    gl[name] = function counted(...args) {
      return note(...args) === false ? undefined : original.apply(this, args);
    };
  };
  // Uploading a level again replaces its entry instead of adding to it. 1024 × 1024 pixels of four
  // bytes count as 4 MB. Without a bound texture no bytes are stored.
  const store = (target, level, format, width, height, depth = 1) => {
    const levels = textures.get(bound.get(slot(target)));
    if (level === 0) sizes.set(bound.get(slot(target)), `${width}x${height}x${depth}:${format}`);
    levels?.set(`${target}:${level}`, width * height * depth * (BYTES[format] ?? 4));
  };
  before("activeTexture", (chosen) => void (unit = chosen));
  before("bindTexture", (target, texture) => {
    bound.set(slot(target), texture);
    if (texture && !textures.has(texture)) textures.set(texture, new Map());
  });
  // `Map.delete` returns `false` for an unknown texture. Without `void`, that would skip the real
  // call.
  before("deleteTexture", (texture) => void textures.delete(texture));
  // The long form gives width and height after the format. The short one has only format, type and
  // source there, so the size comes from the source, or is 0 without one.
  before("texImage2D", (target, level, format, ...rest) => {
    const [width, height] = rest.length > 3 ? rest : [rest[2]?.width ?? 0, rest[2]?.height ?? 0];
    store(target, level, format, width, height);
  });
  before("texImage3D", (target, level, format, width, height, depth) => store(target, level, format, width, height, depth));
  before("texStorage2D", (target, levels, format, width, height) => {
    // Each level halves the sides, down to 1: 256 × 64 has 2 × 1 at level 7.
    for (let level = 0; level < levels; level++) store(target, level, format, Math.max(1, width >> level), Math.max(1, height >> level));
  });
  // All smaller levels together take about a third of the largest: 1/4 + 1/16 + … = 1/3. A cube
  // map adds this for each face. The key `smaller` ends in no level number, so a repeated call
  // replaces the value.
  before("generateMipmap", (target) => {
    const levels = textures.get(bound.get(slot(target)));
    // Storage that was taken at once has its smaller levels already.
    if (levels && ![...levels.keys()].some((level) => level.endsWith(":1"))) levels.set("smaller", sum([...levels].map(([level, size]) => (level.endsWith(":0") ? size / 3 : 0))));
  });
  let renderbuffer;
  before("bindRenderbuffer", (_, buffer) => void (renderbuffer = buffer));
  before("deleteRenderbuffer", (buffer) => void buffers.delete(buffer));
  before("renderbufferStorage", (_, format, width, height) => void buffers.set(renderbuffer, width * height * (BYTES[format] ?? 4)));
  // Each sample takes its own memory: 1000 × 500 pixels of four bytes with four samples are
  // 8,000,000 bytes.
  before("renderbufferStorageMultisample", (_, samples, format, width, height) => void buffers.set(renderbuffer, samples * width * height * (BYTES[format] ?? 4)));

  // 36 vertices are 12 separate triangles, but a strip of four is two. Lines and points only count
  // as calls. The result is `false` when idle, which makes `before` skip the drawing.
  const draw = (mode, count, copies = 1) => {
    counted.calls++;
    if (mode === gl.TRIANGLES) counted.triangles += (count / 3) * copies;
    else if (mode === gl.TRIANGLE_STRIP || mode === gl.TRIANGLE_FAN) counted.triangles += (count - 2) * copies;
    return !counted.idle;
  };
  // Passing `draw` itself would take the third argument, the index type, for the number of copies.
  before("drawElements", (mode, count) => draw(mode, count));
  before("drawArrays", (mode, _, count) => draw(mode, count));
  before("drawElementsInstanced", (mode, count, _type, _offset, copies) => draw(mode, count, copies));
  before("drawArraysInstanced", (mode, _, count, copies) => draw(mode, count, copies));
})();
