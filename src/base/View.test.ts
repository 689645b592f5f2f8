/*
 * Checks how a `View` is built from a layout record, bound to its handlers and let go again, using
 * small card classes that write what they hear into a log. Components exist as soon as the
 * constructor returns, whereas `onCreate` waits for a frame, so tests that need it call
 * `stepFrame` first. Clock, skin map, guide hooks and `ui` are shared by all tests, so whoever
 * replaces one puts it back.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import {
  Box,
  componentTypes,
  createComp,
  EventDispatcher,
  Label,
  NodeEvent,
  setClock,
  stage,
  stepFrame,
  type UIComponent,
} from '#engine';
import { serverTime } from '../shell/time/serverTime';
import { installUi, ui } from '../shell/ui';
import { box, label, view } from './layout';
import { registerViewClass } from './registerViewClass';
import type { SkinMap } from './SkinRecord';
import { click, settle } from './testing';
import { View } from './View';

class CardView extends View {
  readonly log: unknown[] = [];
  /**
   * `declare` emits no field. A plain one could be reset to undefined after the `View` constructor
   * had filled it from the layout.
   */
  declare imgItem1: Box;
  declare imgItem2: Box;
  declare lblTitle: Label;
  override _modelEvents = ['onCardChanged'];

  protected override onCreate(): void {
    this.log.push('created');
  }
  /**
   * Serves both `imgItem1` and `imgItem2`: the handler's name leaves out the number, so only the
   * target tells them apart.
   */
  protected onImgItemClick({ target }: { target: UIComponent }): void {
    this.log.push(target === this.imgItem1 ? 'first' : 'second');
  }
  onCardChanged(card: string): void {
    this.log.push(card);
  }
}

/**
 * A function, not a constant, because a test below changes the record it gets; each call gives
 * fresh ones.
 */
const layouts = (): SkinMap => ({
  CardView: view({ width: 200, height: 100 }, [
    box({ var: 'imgItem1', on: 'click', guide: 12 }),
    box({ var: 'imgItem2', on: 'click', openKey: 'bag' }),
    label({ var: 'lblTitle', text: '标题' }),
  ]),
});

const events = new EventDispatcher();

beforeAll(() => {
  stage.size(720, 1280);
  componentTypes.set('View', View);
  componentTypes.set('Box', Box);
  componentTypes.set('Label', Label);
  registerViewClass(CardView, 'CardView');
  View.setSkinMap(layouts());
  View.modelEventsDispatcher = events;
});

// Without this a test would inherit the stopped clock of the one before.
afterEach(() => setClock(null));

describe('a view', () => {
  it('ends its countdowns, each with its label', () => {
    let time = 0;
    setClock(() => time);
    class ClockView extends CardView {
      readonly ends: string[] = [];
      start(seconds: number, name: string): void {
        const end = (): void => void this.ends.push(name);
        this.startCountdown(this.lblTitle, serverTime() + seconds * 1000, { format: 'ss', end });
      }
    }
    const card = new ClockView();
    const run = (seconds: number): void => {
      for (let ms = 0; ms < seconds * 1000; ms += 500) {
        // The clock moves before the frame, so the frame already sees the new time.
        time += 500;
        stepFrame(500);
      }
    };
    card.start(2, 'replaced');
    // Same label, so this countdown takes the place of the first: five seconds later only 'told'
    // has ended.
    card.start(3, 'told');
    expect(card.lblTitle.text).toBe('03');
    run(5);
    card.start(2, 'closed');
    card.destroy();
    run(5);
    expect(card.ends).toEqual(['told']);
  });

  it('binds its methods to its components and its model until it is destroyed', () => {
    const card = new CardView();
    stepFrame(20);
    click(card.imgItem1);
    click(card.imgItem2);
    events.event('onCardChanged', 'new');
    card.destroy();
    // Comes after `destroy`, so 'late' must be missing from the log.
    events.event('onCardChanged', 'late');
    expect(card.log).toEqual(['created', 'first', 'second', 'new']);
  });

  it('tells what has failed after a tap', async () => {
    class AskingView extends CardView {
      protected override async onImgItemClick(): Promise<void> {
        throw 'PetListReq,timeout';
      }
    }
    const uiBefore = ui;
    const reportFailure = vi.fn();
    installUi({ reportFailure } as never);
    click(new AskingView().imgItem1);
    // The handler's promise rejects only after `click` has returned, hence the wait.
    await vi.waitFor(() => expect(reportFailure).toHaveBeenCalledWith('PetListReq,timeout'));
    installUi(uiBefore);
  });

  it('is not registered, but lets go of those who wait, when it is destroyed at once', async () => {
    const card = new CardView();
    const created = card.waitCreate();
    card.destroy();
    stepFrame(20);
    // The promise was taken before `destroy`; were it left pending, the test would time out here.
    await created;
    expect(card.log).toEqual([]);
  });

  it('offers its components to the guide and to the modules', () => {
    const offers: unknown[] = [];
    View.registerGuideImpl = (id, component) => offers.push([id, component]);
    // The minus sign tells letting go from offering: 12 becomes -12. The open key has no such
    // counterpart, so three entries are expected.
    View.unregisterGuideImpl = (id, component) => offers.push([-id, component]);
    View.registerOpenKeyImpl = (key, component) => offers.push([key, component]);
    const card = new CardView();
    const { imgItem1, imgItem2 } = card;
    stepFrame(20);
    card.destroy();
    expect(offers).toEqual([
      [12, imgItem1],
      ['bag', imgItem2],
      [-12, imgItem1],
    ]);
    View.registerGuideImpl = View.unregisterGuideImpl = View.registerOpenKeyImpl = null;
  });

  it('takes values for its children, numbers as numbers', () => {
    const card = new CardView();
    // The font size arrives as the number 24, while the text keeps its zeros. The last two entries
    // name no child of the card and must not disturb the others.
    card.templateParam = 'lblTitle.fontSize=24,lblTitle.text=007,constructor.name=x,lblNone.text=1';
    stepFrame(20);
    expect([card.lblTitle.fontSize, card.lblTitle.text]).toEqual([24, '007']);
  });

  it('reads a layout that came as text once, and none after it was built', () => {
    const { CardView: skin } = layouts();
    skin!.uiView = JSON.stringify(skin!.uiView);
    View.setSkinMap({ CardView: skin!, Other: view({}, []) });
    const card = new CardView();
    const { lblTitle } = card;
    // 'Other' is empty, so building again would lose the label; the same `lblTitle` must still be
    // there. The type 'object' shows that the parsed layout was written back into the record.
    card.viewSkin = 'Other';
    expect([typeof skin!.uiView, card.lblTitle]).toEqual(['object', lblTitle]);
    View.setSkinMap(layouts());
  });

  it('is built from another layout where the one around it says so', () => {
    const small = view({}, [label({ var: 'lblTitle', text: '小' })]);
    View.setSkinMap({ ...layouts(), SmallCard: small });
    const [plain, other] = [{}, { viewSkin: 'SmallCard' }].map(
      (props) => createComp({ type: 'View', props: { runtime: 'CardView', ...props } }) as CardView,
    );
    expect([plain!.lblTitle.text, other!.lblTitle.text, other!.imgItem1]).toEqual(['标题', '小', undefined]);
    View.setSkinMap(layouts());
  });
});

describe('a second click', () => {
  it.each([
    { rule: 'within 200 ms is dropped', times: [0, 150], accepted: 1 },
    { rule: 'is measured from the last accepted one', times: [0, 150, 250], accepted: 2 },
    { rule: 'counts when the clock was set back', times: [0, -60_000], accepted: 2 },
    { rule: 'counts at once where no minimum is set', times: [0, 1], minimum: 0, accepted: 2 },
  ])('$rule', ({ times, accepted, minimum }) => {
    const card = new CardView();
    card.imgItem1.minClickDuration = minimum;
    for (const time of times) {
      setClock(() => 1_000_000 + time);
      click(card.imgItem1);
    }
    // No frame has run, so 'created' is not in the log and its length is the number of accepted
    // clicks.
    expect(card.log).toHaveLength(accepted);
  });

  it('of a held button waits for the end of the step before', async () => {
    let steps = 0;
    let answer = (): void => {};
    class SlowCard extends CardView {
      protected override onImgItemClick(): Promise<void> {
        steps++;
        return new Promise((resolve) => {
          answer = resolve;
        });
      }
    }
    const { imgItem1 } = new SlowCard();
    // Rules out the minimum duration as the reason why the second call is dropped.
    imgItem1.minClickDuration = 0;
    const hold = () => imgItem1.event(NodeEvent.CLICK, [{ type: '#hold', stopPropagation() {} }]);
    hold();
    hold();
    answer();
    // The end of the step is noticed only in a later promise job. Of the three calls the first and
    // the third count, which makes 2.
    await settle();
    hold();
    expect(steps).toBe(2);
  });
});
