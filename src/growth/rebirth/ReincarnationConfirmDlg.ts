/*
 * Fills the success dialog from two neighbouring rows: the properties of the stage before, with
 * those of the stage just reached as next. Without an earlier row the new properties stand alone.
 */
import { Data } from '#data';
import { SuccessDlg } from '../shared/SuccessDlg';

export class ReincarnationConfirmDlg extends SuccessDlg {
  constructor(stage: number) {
    const row = Data.getReincarnation(stage);
    const before = Data.getReincarnation(stage - 1);
    super({
      title: '转生成功',
      picture: `reincarnation/img_zhuan${stage}.png`,
      name: row?.name,
      properties: (before ?? row)?.property ?? {},
      next: before ? row?.property : undefined,
    });
  }
}
