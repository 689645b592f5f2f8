/*
 * Announces a title's new level: level 1 shows its properties with no comparison, while level 5,
 * for example, shows those of level 4 beside those of level 5.
 */
import { gameGlobal } from '../../shell/gameGlobal';
import { SuccessDlg } from '../shared/SuccessDlg';
import { titleName } from './TitlePropsView';

export class TitleLvUpDlg extends SuccessDlg {
  constructor(id: number, level: number) {
    const { medal } = gameGlobal.manager;
    const isNew = level === 1;
    super({
      title: isNew ? '激活成功' : '升级成功',
      clip: medal.getMedalSkin(id, level),
      name: titleName(id, level),
      properties: medal.getTitleProps(id, isNew ? 1 : level - 1),
      next: isNew ? undefined : medal.getTitleProps(id, level),
    });
  }
}
