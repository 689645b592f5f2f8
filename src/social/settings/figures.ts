/*
 * Converts between sex, figure number and portrait path, and asks the player for a figure through
 * the dialog of role creation, under class names of its own.
 */
import { LoginRoleFigureDlg } from '../../core/login/LoginRoleFigureDlg';
import { LoginRoleFigureIcon } from '../../core/login/LoginRoleFigureIcon';
import { figureCount, figureUrl, Sex } from '../../core/login/roleCreation';
import { ui } from '../../shell/ui';

/**
 * The dialog result that stands for a pick; with any other, pickFigure gives null.
 */
const chosen = 2;

/**
 * Any number other than FEMALE counts as male.
 */
export const sexOf = (sex: number): Sex => (sex === Sex.FEMALE ? Sex.FEMALE : Sex.MALE);
export const figurePath = (sex: number, figure: number): string => figureUrl(sexOf(sex), figure);

/** The number in a portrait's path; -1 when it is a picture from elsewhere. */
export function figureNumber(path: string): number {
  // "a/7.jpg" gives 7, while "a/face.png" or a path without an extension gives -1. The text "0" is
  // not empty, so figure 0 is kept.
  const number = /([^/]*)\.[^./]*$/.exec(path)?.[1];
  return number && Number.isInteger(Number(number)) ? Number(number) : -1;
}

export class SettingRoleFigureIcon extends LoginRoleFigureIcon {}
export class SettingRoleFigureDlg extends LoginRoleFigureDlg {}

/** Null when the player chose none. */
export async function pickFigure(sex: number, current: number): Promise<number | null> {
  const dialog = await ui.popup(SettingRoleFigureDlg, {
    params: [sexOf(sex) === Sex.MALE, figureCount, current],
  });
  const { result, data } = await dialog.wait<number>();
  return result === chosen && data !== undefined ? data : null;
}
