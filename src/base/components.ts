/*
 * Connects the names used in layouts with the classes that implement them. Types built by
 * component name go into componentTypes, while classes named as a script or runtime go into
 * runtimeClasses. Each function must run before a layout that uses its names is built. Registering
 * again just overwrites the same keys.
 */
import { componentTypes, type DisplayNode, HtmlText, runtimeClasses, UIComponent } from '#engine';
import { AniView } from './component/AniView';
import { Button } from './component/Button';
import { CellView } from './component/CellView';
import { CheckBox } from './component/CheckBox';
import { ComboBox } from './component/ComboBox';
import { HBox } from './component/HBox';
import { ImageView } from './component/ImageView';
import { List } from './component/List';
import { NumberLabel } from './component/NumberLabel';
import { RichText } from './component/RichText';
import { RichList } from './component/richList/RichList';
import { VerticalLayout } from './component/richList/VerticalLayout';
import { SpineView } from './component/SpineView';
import { Tab } from './component/Tab';
import { TalkLabel } from './component/TalkLabel';
import { TileBox } from './component/TileBox';
import { VBox } from './component/VBox';
import { ViewStack } from './component/ViewStack';
import { VList } from './component/VList';
import { UIView, View } from './View';

/** The component types of layouts, beside the engine's own (Box, Label, TextInput, Panel, ProgressBar). */
const types: Record<string, new () => DisplayNode> = {
  AniView,
  Button,
  List,
  UIView,
  View,
  SpineView,
  Image: ImageView,
  CheckBox,
  Tab,
  ViewStack,
  ComboBox,
  HBox,
  VBox,
  VList,
  HTMLDivElement: HtmlText,
  RichList,
  TileBox,
  RichText,
  CellView,
};

export function registerLoginComponents(): void {
  for (const [name, type] of Object.entries(types)) componentTypes.set(name, type);
  // These two are in both maps, so a layout can name them either as a type or as a runtime class.
  runtimeClasses.set('RichText', RichText);
  runtimeClasses.set('CellView', CellView);
  UIComponent.createBadgeImage = () => new ImageView('common/redpoint.e.png');
  // The implementation is looked up at each call, so it may be set on View later; until then the
  // call does nothing.
  UIComponent.registerOpenKey = (key, component) => View.registerOpenKeyImpl?.(key, component);
}

/** What only layouts of the game name; a layout of a list is a script, known by its path. */
export function registerGameComponents(): void {
  const classes = { NumberLabel, TalkLabel, 'base/component/VerticalLayout': VerticalLayout };
  for (const [name, type] of Object.entries(classes)) runtimeClasses.set(name, type);
  // The same class is registered with and without the file extension, since the lookup is by exact
  // key.
  runtimeClasses.set('base/component/VerticalLayout.ts', VerticalLayout);
}
