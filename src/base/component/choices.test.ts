/*
 * Builds a tab group and a combo box from layouts and works them with touches on the stage, as a
 * player would. The components must be registered and the stage ready before `createComp` and
 * `finger` can do their part. Each test starts with an empty stage and log, so that a tap meets
 * only what the test has put there.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { createComp, loader, NodeEvent, stage } from '#engine';
import { registerLoginComponents } from '../components';
import { finger, runFrames } from '../testing';
import type { ComboBox } from './ComboBox';
import type { Tab } from './Tab';

const log: unknown[] = [];
beforeAll(async () => {
  registerLoginComponents();
  await stage.init({ designWidth: 720, designHeight: 1280 });
});
beforeEach(() => {
  stage.removeChildren();
  log.length = 0;
});

describe('a tab group', () => {
  it('selects by a tap, tells it once and moves its marker', () => {
    const items = [0, 1].map((index) => ({
      type: 'Button',
      name: `item${index}`,
      props: { x: index * 120, width: 100, height: 60 },
    }));
    const tab = createComp({
      type: 'Tab',
      props: { selectedIndex: 0 },
      child: [{ type: 'Box', name: 'select' }, ...items],
    }) as Tab;
    stage.addChild(tab);
    tab.selectHandler = (index: number) => log.push(index);
    tab.on(NodeEvent.CHANGE, null, () => log.push('change'));
    const marker = tab.getChildByName('select')!;
    // The marker goes to the middle of the selected item: 50 for the first, and 120 + 50 = 170 for
    // the second.
    expect([marker.x, tab.items.map(({ selected }) => selected)]).toEqual([50, [true, false]]);
    finger.tap(150, 30);
    // The item is selected already, so the second tap adds nothing to the log.
    finger.tap(150, 30);
    expect([log, marker.x]).toEqual([['change', 1], 170]);
    expect(tab.items.map(({ selected }) => selected)).toEqual([false, true]);
    tab.selectedIndex = -1;
    expect(marker.visible).toBe(false);
  });

  it('makes its items from captions, side by side in the middle', async () => {
    const canvas = new OffscreenCanvas(80, 40);
    // A canvas without a context cannot be turned into a blob.
    canvas.getContext('2d');
    const skin = URL.createObjectURL(await canvas.convertToBlob());
    // Loaded beforehand, so that the width of 80 is known when the items are placed.
    await loader.loadP({ url: skin, type: 'image' });
    const tab = stage.addChild(
      createComp({ type: 'Tab', props: { centerX: 0, skin, labels: '装备,材料' } }) as Tab,
    );
    runFrames(1);
    tab.labels = '鲜果,干果,其他';
    runFrames(1);
    expect(tab.items.map(({ x }) => x)).toEqual([0, 80, 160]);
    // Three items of 80 are 240 wide, and the new width moves the group to stay centred.
    expect(tab.x).toBe((stage.width - 240) / 2);
  });
});

describe('a combo box', () => {
  function showCombo(): ComboBox {
    const props = {
      x: 50,
      y: 100,
      width: 200,
      height: 60,
      labels: '全部,战士,法师',
      itemSize: 20,
      visibleNum: 5,
    };
    return stage.addChild(createComp({ type: 'ComboBox', props }) as ComboBox);
  }

  it('opens a list below itself and takes the text that is tapped', () => {
    const combo = showCombo();
    finger.tap(100, 130);
    runFrames(1);
    // The list begins at the lower edge of the combo, 100 + 60.
    expect([combo.isOpen, combo.list.y, combo.list.height]).toEqual([true, 160, 78]);
    // 40 below the top of a list 78 high with three texts, which is the second.
    finger.tap(100, 200);
    expect([combo.isOpen, combo.selectedItem, combo.button.label]).toEqual([false, '战士', '战士']);
    // A text that is not among the labels leaves nothing selected and an empty caption.
    combo.selectedItem = '弓手';
    expect([combo.selectedIndex, combo.button.label]).toEqual([-1, '']);
  });

  it('closes when another place is pressed, and with its own end', () => {
    const combo = showCombo();
    finger.tap(100, 130);
    finger.down(600, 900);
    // The press alone closes the list, before the finger is lifted.
    expect(combo.isOpen).toBe(false);
    finger.up(600, 900);
    combo.isOpen = true;
    combo.destroy();
    // The open list has to leave the stage together with its combo.
    expect(stage.numChildren).toBe(0);
  });
});
