/*
 * Holds the look of each number font under its path without the extension. `pageFor` lookups in
 * the art index test for these keys, so adding one makes that path a font page instead of a single
 * picture. Two helpers fill the entries: one for brush figures and one for printed ones.
 */
import type { MaterialName } from '../paint/basics/materials';

/** Characters of every number font. */
export const fontCharacters = '0123456789+-.%/:x万亿折';

interface FontLook {
  height: number;
  material: MaterialName;
  outline: string;
  /** Printed figures in place of the brush. */
  plain?: boolean;
}

/**
 * Leaves `plain` unset, which means the brush; a height is given only where a font differs from
 * the usual 44.
 */
const tip = (material: MaterialName, outline: string, height = 44): FontLook => ({
  height,
  material,
  outline,
});
/**
 * The height has no default here, so every printed font states its own.
 */
const figure = (material: MaterialName, outline: string, height: number): FontLook => ({
  height,
  material,
  outline,
  plain: true,
});

/** Numbers over fighters, by file: what kind of hit each is for stands in the damage tips. */
export const fonts: Record<string, FontLook> = {
  'tips/red': tip('cinnabar', '#3a0404'),
  'tips/yellow': tip('topaz', '#4a1c02'),
  'tips/crit': tip('fire', '#5a0a02', 60),
  'tips/critPartner': tip('amethyst', '#22083e', 56),
  'tips/normal_partner': tip('sapphire', '#06143c'),
  'tips/block': tip('silver', '#1a2234'),
  'tips/cut': tip('ice', '#082a4a'),
  'tips/img_add_d': tip('emerald', '#04300f'),

  'bitmapfont/goumaiziti': figure('gold', '#3a1206', 28),
  'bitmapfont/img_zhanliziti': tip('gold', '#4a1606', 44),
  'bitmapfont/img_zhanlizengjia': tip('emerald', '#043010', 36),
  'bitmapfont/jinbishuzi': figure('gold', '#3a1206', 36),
  'bitmapfont/jingyanshuzi': figure('jade', '#04300f', 36),
  'bitmapfont/ladder': tip('gold', '#4a1606', 56),
  'bitmapfont/zhanlishuzi': figure('gold', '#4a1606', 30),
  'bitmapfont/zhekouziti': figure('topaz', '#6a0c04', 32),
};

export const usualFont: FontLook = figure('gold', '#3a1206', 30);
