import { lettering } from '../captions';
import { regionScene, zoneCount } from '../scenes';
import { login } from './login';
import { button, composed, type Named, range } from './parts';

const logo = { ...login['login/img_logo.png']!, width: 440, height: 220 };
const card = { width: 500, height: 400 };

/** Beside a link to the game, in the shape in which chats show them. */
const shareCard = (number: number) =>
  composed(card.width, card.height, [
    { x: 0, y: 0, drawing: regionScene(2 * (((number - 1) % zoneCount) + 1), card.width, card.height) },
    { x: (card.width - logo.width) / 2, y: 72, drawing: logo },
  ]);

/** Pictures that platforms show outside the game. */
export const platform: Named = {
  ...Object.fromEntries(range(1, 5).map((number) => [`share/${number}.jpg`, shareCard(number)])),
  'shareUrl.jpg': shareCard(2),
  'login.png': composed(280, 104, [
    { x: 0, y: 0, drawing: button('gold', 280, 104) },
    { x: 60, y: 28, drawing: lettering('开始游戏', 160, 48) },
  ]),
};
