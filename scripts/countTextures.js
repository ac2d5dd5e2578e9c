/** Measures the texture memory as `graphics.textures()`. Runs before the page's scripts. */
(() => {
  const gl = WebGL2RenderingContext.prototype;
  const MB = 2 ** 20;
  /** Bytes per pixel by internal format. Default: 4 */
  const PIXEL_SIZES = {
    [gl.R8]: 1,
    [gl.LUMINANCE]: 1,
    [gl.ALPHA]: 1,
    [gl.RG8]: 2,
    [gl.RGBA16F]: 8,
    [gl.RGBA32F]: 16,
    [gl.DEPTH_COMPONENT16]: 2,
  };
  /** Bytes by texture, face and level. */
  const textures = new Map();
  // Texture by unit and target. Uploads name only the target, so this tells whose memory changes.
  const bound = new Map();
  let unit = 0;
  // The six faces of a cube map share the binding of the cube map, so an upload to a face finds
  // its texture.
  const slot = (target) =>
    `${unit}:${target >= gl.TEXTURE_CUBE_MAP_POSITIVE_X && target <= gl.TEXTURE_CUBE_MAP_NEGATIVE_Z ? gl.TEXTURE_CUBE_MAP : target}`;
  const sum = (numbers) => [...numbers].reduce((total, number) => total + number, 0);
  window.graphics = { textures: () => sum([...textures.values()].map((levels) => sum(levels.values()))) / MB };

  // Notes the arguments, then calls the original in any case: what `note` returns has no effect.
  const before = (name, note) => {
    const original = gl[name];
    gl[name] = function noted(...args) {
      note(...args);
      return original.apply(this, args);
    };
  };
  // Sets the bytes of one level, so a second upload of it isn't counted twice. Nothing is stored
  // while no texture is bound.
  const store = (target, level, format, width, height, depth = 1) => {
    textures
      .get(bound.get(slot(target)))
      ?.set(`${target}:${level}`, width * height * depth * (PIXEL_SIZES[format] ?? 4));
  };
  before("activeTexture", (chosen) => void (unit = chosen));
  before("bindTexture", (target, texture) => {
    bound.set(slot(target), texture);
    // Binding a known texture again must keep its sizes.
    if (texture && !textures.has(texture)) textures.set(texture, new Map());
  });
  before("deleteTexture", (texture) => void textures.delete(texture));
  before("texImage2D", (target, level, format, ...rest) => {
    // More than three remaining arguments mean that width and height are given. Otherwise the
    // third is the source, which has the size.
    const [width, height] = rest.length > 3 ? rest : [rest[2]?.width ?? 0, rest[2]?.height ?? 0];
    store(target, level, format, width, height);
  });
  // The method's first six arguments are in the order of `store`.
  before("texImage3D", store);
  before("texStorage2D", (target, levels, format, width, height) => {
    for (let level = 0; level < levels; level++)
      store(target, level, format, Math.max(1, width >> level), Math.max(1, height >> level));
  });
  // Adds a third of each largest level: 3 MB get 1 MB of smaller ones.
  before("generateMipmap", (target) => {
    const levels = textures.get(bound.get(slot(target)));
    // `texStorage2D` has allocated all levels already.
    if (levels && ![...levels.keys()].some((level) => level.endsWith(":1")))
      levels.set("smaller", sum([...levels].map(([level, size]) => (level.endsWith(":0") ? size / 3 : 0))));
  });
})();
