/**
 * Builds the button skin of a set type: 2 gives `legendEquip/btn_legendEquipType2.png`.
 */
export const typeIcon = (setType: number): string => `legendEquip/btn_legendEquipType${setType}.png`;
