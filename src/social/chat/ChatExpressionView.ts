/*
 * Lists the expressions as icons and announces a click as an event with its index. The items are
 * plain numbers from 0, so the index alone chooses the icon here and the token that the dialog
 * puts into its input.
 */
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { expressionCount } from './expressions';

export class ChatExpressionView extends View {
  declare lstItem: List;

  protected override onCreate(): void {
    this.lstItem.data = Array.from({ length: expressionCount }, (_, index) => index);
  }

  protected onLstItemRender({ imgItem }: { imgItem: ImageView }, index: number): void {
    imgItem.skin = SkinPath.getChatIco(index);
  }
  protected onLstItemCellClick(_event: unknown, index: number): void {
    eventBus.event(GameEvent.CHAT_EXPRESSION_SELECT, [index]);
  }
}
