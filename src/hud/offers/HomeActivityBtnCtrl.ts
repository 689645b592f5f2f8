import type { HomeDlg } from '../HomeDlg';
import type { HomeOffer } from './HomeOffer';
import { HomeOfferBtn } from './HomeOfferBtn';

/** Keeps the buttons of everything that is on offer on the home screen. */
export class HomeActivityBtnCtrl {
  /** By name; the features bring them. */
  static offers: Readonly<Record<string, HomeOffer>> = {};

  readonly btns: HomeOfferBtn[] = [];

  constructor(readonly home: HomeDlg) {}

  init(): void {
    const offers = Object.entries(HomeActivityBtnCtrl.offers);
    offers.sort(([, one], [, other]) => one.order - other.order);
    for (const [name, offer] of offers) this.btns.push(new HomeOfferBtn(name, offer));
    for (const button of [...this.btns]) {
      button.ctrl = this;
      button.init();
    }
  }

  destoryButton(button: HomeOfferBtn): void {
    const index = this.btns.indexOf(button);
    if (index >= 0) this.btns.splice(index, 1);
    button.ctrl = null;
  }

  destroy(): void {
    for (const button of [...this.btns]) button.destroy();
  }
}
