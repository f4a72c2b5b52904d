jest.mock('#/platform/drawing/home-bar', () => ({ hasHomeBar: false }));

type AppConfigModule = typeof import('./app-config');
type ScaleModule = typeof import('./scale');

/** Loads the modules for a window of this size. They read the size only when they load. */
function onWindow(width: number, height: number) {
  const size = { width, height, scale: 2, fontScale: 1 };
  let modules!: AppConfigModule & ScaleModule;
  jest.isolateModules(() => {
    jest.doMock('react-native', () => ({
      Dimensions: { get: () => size },
      Platform: { OS: 'ios' },
      StatusBar: {},
      StyleSheet: { create: (styles: object) => styles },
    }));
    modules = { ...require('./app-config'), ...require('./scale') };
  });
  jest.dontMock('react-native');
  return modules;
}

it.each([
  // The side with less room decides, and fractions are rounded up.
  [360, 640, 10],
  [414, 896, 12],
])('scales 10 on a window of %i x %i to %i', (width, height, expected) => {
  expect(onWindow(width, height).scaledSize(10)).toBe(expected);
});

it.each([
  ['the smallest size for a wide window', 375, 600, [10, 20, 30], 10],
  ['the middle size for a short window', 375, 667, [10, 20, 30], 20],
  ['the largest size for a window that just fits the last ratio', 375, 812, [10, 20, 30], 30],
  ['the largest size for a window that is taller than all ratios', 375, 900, [10, 20, 30], 30],
  ['the largest size if there are fewer sizes than ratios', 375, 812, [16, 15], 16],
])('picks %s', (_, width, height, sizes, expected) => {
  const { getSizeByRatio, scaledSize } = onWindow(width, height);
  expect(getSizeByRatio(sizes)).toBe(scaledSize(expected));
});

it.each([
  [375, 812, 100, 100, false],
  [750, 812, 200, 100, true],
  [375, 667, 100, 82.14, true],
])('scales widths and heights on a window of %i x %i', (width, height, w, h, isShort) => {
  const { ratioW, ratioH, ratioBelow189 } = onWindow(width, height);
  expect(ratioW(100)).toBe(w);
  expect(ratioH(100)).toBeCloseTo(h, 2);
  expect(ratioBelow189).toBe(isShort);
});
