/*
 * Gives the ranking dialog two tabs that share one `RankView`. Their order matters, because the
 * view derives the ranking type from the tab index.
 */
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { RankView } from './RankView';

const title = 'common.d/title/img.paihangbang.png';

export class RankDlg extends CommonBigTabbarDlg {
  constructor(openParm?: TabOpenParam) {
    super(openParm);
    this.singleView = RankView;
  }

  protected override getTabData(): TabItem[] {
    return [
      { image: 'tabbar.d/btn_zhanliban.png', title },
      { image: 'tabbar.d/btn_dengjibang.png', title },
    ];
  }
}
