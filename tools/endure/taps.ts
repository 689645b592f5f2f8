// Every button of every screen gets a tap, by roles that have everything. What goes wrong is told.
import { serverCount } from '../../world/server/core/serverList';
import { closedOffer, firstDays, listDialogs, paramsOf } from '../dialogs';
import { option } from '../option';
import { openPlayground, type Player, smallPageSize } from '../play';

/** They share the screens, for each of them waits most of its time. */
const players = option('players', 4);
/** Nobody is led away from the screens into a fight. */
const wayIntoFights = 'CopyPrepareReq';
/** These are of use only in a fight. */
const ofFights = ['ResCopyFightResultDlg'];

interface Node {
  visible: boolean;
  mouseEnabled?: boolean;
  children: readonly Node[];
}

const playground = await openPlayground({ framePauseMs: 0 });
const { control } = playground.world;
const newcomer = await enter(serverCount);
const crew: Player[] = [];
while (crew.length < players) crew.push(await enter(1));
control.refuse(wayIntoFights, 1, '稍后再来');
const names = (await listDialogs(newcomer)).filter((name) => !ofFights.includes(name));
const screens = names.length;
let taps = 0;
let faults = 0;
const tapThrough = async (player: Player, left: string[]): Promise<void> => {
  for (let name = left.pop(); name; name = left.pop()) await tapAll(player, name);
};
const lasting = names.filter((name) => !firstDays.includes(name));
await Promise.all([
  tapThrough(newcomer, [...firstDays]),
  ...crew.map((player) => tapThrough(player, lasting)),
]);
await playground.close();
console.log(`${faults} faults after ${taps} taps on ${screens} screens`);
process.exitCode = faults > 0 ? 1 : 0;

/** The last server is the youngest: only there are the offers of the first days. */
async function enter(serverId: number): Promise<Player> {
  const player = await playground.newPlayer(smallPageSize);
  await player.enterGame(playground.world, { preset: 'master', serverId });
  return player;
}

/** Each on a screen of its own, for a tap may close or change what is open. */
async function tapAll(player: Player, name: string): Promise<void> {
  for (let index = 0; ; index++) {
    player.errors.length = 0;
    const refusal = await player.show(name, paramsOf[name]).then(
      () => '',
      ({ message }: Error) => message,
    );
    // What it loads may bring more buttons.
    await settle(player);
    const place = refusal ? null : await findPlace(player, name, index);
    if (place) {
      taps++;
      await player.tapAt(place);
      await settle(player);
    }
    const errors = [...player.errors, refusal].filter((error) => error && !closedOffer.test(error));
    faults += errors.length;
    for (const error of errors) console.log(`${name}, button ${index + 1}: ${error}`);
    if (!place) return;
  }
}

/** Of the button with that number, or of the first cell of a list that takes taps. */
function findPlace(player: Player, name: string, index: number) {
  return player.inGame(
    ({ engine, findComponent, centerOfNode }, [dialog, wanted]) => {
      const tappableIn = (node: Node): Node[] => {
        if (!node.visible || node.mouseEnabled === false) return [];
        if (node instanceof engine.ButtonBase) return [node];
        const cell = node instanceof engine.ListBase && node.mouseHandler ? node.getCell(0) : null;
        return [...(cell ? [cell] : []), ...node.children.flatMap(tappableIn)];
      };
      const root = findComponent<Node>(dialog);
      const places = root ? tappableIn(root).flatMap((node) => centerOfNode(node) ?? []) : [];
      return places[wanted] ?? null;
    },
    [name, index] as const,
  );
}

function settle(player: Player): Promise<void> {
  return player.inGame(async () => {
    for (let frame = 0; frame < 10; frame++) await new Promise(requestAnimationFrame);
  });
}
