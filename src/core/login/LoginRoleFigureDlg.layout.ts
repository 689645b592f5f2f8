/*
 * Builds the head figure dialog with the shared `figureChoice`, giving it LoginRoleFigureIcon for
 * the cells.
 */
import { figureChoice } from './figureChoiceLayout';

export default { LoginRoleFigureDlg: figureChoice('LoginRoleFigureIcon') };
