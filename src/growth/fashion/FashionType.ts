/** Clothes of the role have up to eight parts; those of the partner are one piece, part 0. */
export const FashionType = { ROLE: 1, PARTNER: 2 } as const;
export type FashionType = (typeof FashionType)[keyof typeof FashionType];
