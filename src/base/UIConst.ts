/**
 * Fixed design size and pop-up backdrop values, read-only to the compiler.
 */
export const UIConst = {
  designWidth: 720,
  desighHeight: 1280,
  /** Behind pop-ups. */
  popupBgColor: '#000000',
  popupBgAlpha: 0.8,
} as const;
