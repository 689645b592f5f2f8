import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { Amounts } from '../../items/props/propTexts';
import type { RoleAttributeView } from './RoleAttributeView';

/** What a field of growth has added to every property; `title` names the picture above. */
export class PropsDlg extends BaseDialog {
  declare viewProps: RoleAttributeView;
  declare imgTitle: ImageView;

  constructor(
    private readonly properties: Amounts,
    private readonly title: string,
  ) {
    super();
  }

  protected override onCreate(): void {
    this.imgTitle.skin = `common.d/title/${this.title}.png`;
    this.viewProps.propSource = this.properties;
  }
}
