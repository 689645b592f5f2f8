import { Data } from '#data';
import { SkinPath } from '../../base/SkinPath';
import { SuccessDlg } from '../shared/SuccessDlg';

/** All that the cultivated title gives at a level. */
export class TitleTipsDlg extends SuccessDlg {
  constructor(level: number) {
    const { name = '', resources = '', property = {} } = Data.getSystemMedal(level) ?? {};
    super({
      title: name,
      clip: SkinPath.getMedalIconSkin(resources),
      name: '累计属性',
      properties: property,
    });
  }
}
