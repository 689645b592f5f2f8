/*
 * Checks how paths become versioned addresses, and how two manifests are merged. The cases run on
 * one shared instance with a small manifest put straight into it, so none has to be loaded.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { completePaths } from '../shell/platform/platformConfig';
import { bundleVersion } from './bundleVersion';
import { resManifest } from './ResManifest';

const manifest = {
  activityToken: { 'img_banner1.d.png': 2 },
  'a.png': 5,
  [`manifest_${bundleVersion}.json`]: 4,
};

beforeEach(() => {
  completePaths();
  resManifest._map = manifest;
});
afterEach(() => {
  resManifest._map = null;
});

// Names found stay cached in the shared instance between cases, so a row needs a path that no
// other row has used.
it.each([
  ['a listed file', 'activityToken/img_banner1.d.png', 'activityToken/img_banner1.d_v2.png'],
  ['a file that is not listed', 'common/img_frame.png', 'common/img_frame_v1.png'],
  ['the folders in front of a path', '~res/assets/common/img_x.png', '~res/assets/common/img_x_v1.png'],
  ['a name that the folders contain, too', 'res/assets/a.png', 'res/assets/a_v5.png'],
  ['a folder with a dot and a file without', 'ani.d/lock_under_effect', 'ani.d/lock_under_effect_v1'],
  ['a name with a version', 'ani.d/shenxian_v1.png', 'ani.d/shenxian_v1.png'],
  ['a listed name with a version', `manifest_${bundleVersion}.json`, `manifest_${bundleVersion}_v4.json`],
  ['an absolute address', 'https://cdn.example/a.png', `https://cdn.example/a.png?v=${bundleVersion}`],
  ['an encoded address', 'https%3A%2F%2Fcdn.example%2Fa?b=1', `https://cdn.example/a?b=1&v=${bundleVersion}`],
])('names %s', (_rule, path, address) => {
  expect(resManifest.formatResourceUrl(path)).toBe(address);
});

// `c.png` is only in the full manifest and stays, while the empty folder of the part is skipped
// instead of adding an empty record.
it('lets the login part win over the full manifest', () => {
  const part = { login: { 'a.png': 3, empty: {} }, 'b.png': 7 };
  const full = { login: { 'a.png': 1, 'c.png': 2 }, 'b.png': 1 };
  expect(resManifest.copyLoginPart(part, full)).toEqual({ login: { 'a.png': 3, 'c.png': 2 }, 'b.png': 7 });
});
