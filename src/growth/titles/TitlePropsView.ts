/*
 * Names a title and lists its properties, with those of the following level if hasNext is set;
 * titleName() also serves the level-up dialog, so both write a title alike.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { View } from '../../base/View';
import type { PropLines } from '../../items/widgets/PropLines';
import { gameGlobal } from '../../shell/gameGlobal';
import { systemTitleId } from './titleKinds';

/** What a title gives at its level, and at the next one where it can grow. */
export class TitlePropsView extends View {
  declare lblName: Label;
  declare viewProps: PropLines;

  show(id: number, level: number, hasNext: boolean): void {
    const { medal } = gameGlobal.manager;
    this.lblName.text = titleName(id, level);
    this.viewProps.show(
      medal.getTitleProps(id, level),
      hasNext ? medal.getTitleProps(id, level + 1) : undefined,
    );
    this.height = this.viewProps.y + this.viewProps.height;
  }
}

/**
 * The system title has a name for each level, and level 0 borrows that of level 1. Another title
 * at level 3 gets "★3" after its name, at level 0 nothing.
 */
export function titleName(id: number, level: number): string {
  const { name = '' } = Data.getMedal(id) ?? {};
  if (id === systemTitleId) return Data.getSystemMedal(level || 1)?.name ?? name;
  return level ? `${name}★${level}` : name;
}
