import {
  getHiddenLogoMetrics,
  getLogoConstraintsForModel,
  getLogoTypeForModel,
  getTopMarginForModel,
  type DeviceModel,
} from './hiddenLogoMetrics';

test.each<[DeviceModel | null, string | null, number, number, number]>([
  [null, null, 120, 32, 18],
  ['iPhone13', 'notch', 122, 30, 18],
  ['iPhone12Mini', 'notch', 122, 34.7, 18],
  ['iPhone15', 'dynamicIsland', 126, 37, 29.3],
  ['iPhone17Pro', 'dynamicIsland', 126, 37, 32],
  ['iPhoneAir', 'dynamicIsland', 126, 37, 38],
  ['iPhone18Pro', 'dynamicIsland', 90, 33, 34],
])('a logo at the camera of %s', (model, type, width, height, topMargin) => {
  expect(getLogoTypeForModel(model)).toBe(type);
  expect(getLogoConstraintsForModel(model)).toEqual({ width, height });
  expect(getTopMarginForModel(model)).toBeCloseTo(topMargin);
});

test('this phone is none of them', () => {
  expect(getHiddenLogoMetrics()).toMatchObject({ model: null, topMargin: 18 });
});
