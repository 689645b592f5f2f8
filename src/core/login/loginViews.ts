import { CreateRoleDlg } from './CreateRoleDlg';
import { LoginAgreement } from './LoginAgreement';
import { LoginDlg } from './LoginDlg';
import { LoginPreloadGame } from './LoginPreloadGame';
import { LoginRoleFigureDlg } from './LoginRoleFigureDlg';
import { LoginRoleFigureIcon } from './LoginRoleFigureIcon';
import { LoginStartGame } from './LoginStartGame';
import { SelectServersDlg } from './SelectServersDlg';

/** The views of the login by the names of their layouts. */
export const loginViews = {
  LoginPreloadGame,
  LoginStartGame,
  CreateRoleDlg,
  LoginRoleFigureDlg,
  LoginRoleFigureIcon,
  LoginAgreement,
  LoginDlg,
  SelectServersDlg,
};
