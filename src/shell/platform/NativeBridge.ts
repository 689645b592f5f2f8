/*
 * Passes the client's requests to the phone shell and brings its answers back. Nearly every method
 * goes through `callShell`, which picks the class and the form of the method name for the system.
 * Voice requests return promises whose resolvers wait in a map for each kind, by message id, until
 * `voiceAnswered` or `stopPlay` settles them. Outside the shell plain calls do nothing, while
 * voice requests are rejected at once, as no answer could come.
 */
import { device } from '#engine';
import { platformConfig } from './platformConfig';
import { VideoPlayer } from './VideoPlayer';

/** The native shell's way to its own classes. */
interface PlatformClass {
  createClass(name: string): { call(method: string, ...args: unknown[]): unknown };
}

type VoiceAnswer = (answer?: unknown) => void;
type VoiceMap = Map<string, VoiceAnswer>;

/**
 * The one door to the phone shell that the client may run in. Methods are named as on iOS, with a colon for
 * each argument; Android's names end at the first colon. Outside the shell nothing happens.
 */
function callShell(selector: string, ...args: unknown[]): unknown {
  if (!device.onNative) return undefined;
  const { androidBridgeClass, iosBridgeClass } = platformConfig;
  // For 'joinNationalRoom:isAnchor:' Android is asked for 'joinNationalRoom' and iOS for the whole
  // string. If the class name for the system is not configured, the call is dropped.
  if (device.onAndroid && androidBridgeClass)
    return shellClass(androidBridgeClass).call(selector.split(':')[0]!, ...args);
  if (device.onIOS && iosBridgeClass) return shellClass(iosBridgeClass).call(selector, ...args);
  return undefined;
}

function shellClass(name: string) {
  // Looked up at each call and not on loading, so a browser without `PlatformClass` can import
  // this module.
  return (globalThis as unknown as { PlatformClass: PlatformClass }).PlatformClass.createClass(name);
}

function callAndroid(name: string): void {
  if (device.onAndroid) callShell(name);
}

/** One request for each voice message at a time; the shell answers through `voiceAnswered`. */
function requestVoice(waiting: VoiceMap, selector: string, id: string): Promise<unknown> {
  // A second request for an id that still waits is rejected; it neither replaces the first
  // resolver nor shares its answer. The rejection carries no reason.
  if (waiting.has(id) || !device.onNative) return Promise.reject();
  // The executor runs at once, so the resolver is in the map before the shell is called, and even
  // an answer given during that call finds it.
  const answer = new Promise((resolve) => waiting.set(id, resolve));
  callShell(selector, id);
  return answer;
}

function settle(waiting: VoiceMap, id: string, answer?: unknown): void {
  // An unknown or already settled id does nothing here. Code that awaits the promise runs only
  // after the entry is deleted, so it may request the same id again straight away.
  waiting.get(id)?.(answer);
  waiting.delete(id);
}

const downloadMap: VoiceMap = new Map();
const playMap: VoiceMap = new Map();
const speechMap: VoiceMap = new Map();
let uploadVoiceResolve: VoiceAnswer | null = null;
let video: VideoPlayer | null = null;

export const NativeBridge = {
  get video(): VideoPlayer {
    // Made on first use and then shared: `playVideo` must reach the same player to end it. The
    // method is handed over unbound, which is why it names `NativeBridge` and not `this`.
    return (video ??= new VideoPlayer(NativeBridge.playVideo));
  },

  playVideo(path: string, canSkip: boolean): void {
    const answer = callShell('playVideo:canSkip:', path, canSkip);
    // Old shells have no player of their own and say so.
    if (device.onAndroid && /not found/i.test(String(answer))) NativeBridge.video.end();
  },

  // `void` drops what the shell returns; `playVideo` is the one method that reads it.
  callNative: (name: string): void => void callShell(name),
  callVersion: (): void => void callShell('callVersion'),
  vibrate: (value: number): void => void callShell('vibrate:', value),
  killProcess: (): void => callAndroid('killProcess'),
  hideSystemUI: (): void => callAndroid('hideSystemUI'),
  openUrl(url: string): void {
    // An address with any other scheme, or with none, is dropped silently.
    if (/^https?:\/\//i.test(url)) callShell('openUrl:', url);
  },

  login: (data: string): void => void callShell('login:', data),
  logout: (): void => void callShell('logout'),
  /** The analytics of the Android shell forget the account. */
  signOffProfile(): void {
    const { androidAnalyticsClass } = platformConfig;
    // This class has a name of its own in the configuration, so the call goes round `callShell`
    // and has to repeat its checks.
    if (device.onNative && device.onAndroid && androidAnalyticsClass)
      shellClass(androidAnalyticsClass).call('onProfileSignOff');
  },
  loginSuccess: (data: string, type: number): void => void callShell('loginSuccess:type:', data, type),
  startGameSuccess: (): void => void callShell('startGameSuccess'),
  buyGame: (data: string): void => void callShell('buyGame:', data),
  sendDatatoSdk: (data: string): void => void callShell('sendDatatoSdk:', data),

  startAppUpdate: (): void => void callShell('startAppUpdate'),
  startSrcUpdate: (data: string): void => void callShell('startSrcUpdate:', data),
  startAppGrayUpdate: (data: string, worldId: number): void =>
    void callShell('startAppGrayUpdate:worldId:', data, worldId),
  startSrcGrayUpdate: (data: string, userId: number, worldId: number): void =>
    void callShell('startSrcGrayUpdate:userId:worldId:', data, userId, worldId),
  cancelUpdate: (): void => void callShell('cancelUpdate'),
  continueUpdate: (): void => void callShell('continueUpdate'),

  // The default is sent as an explicit false, so the arguments still match the two colons of the
  // selector.
  joinNationalRoom: (room: string, isAnchor = false): void =>
    void callShell('joinNationalRoom:isAnchor:', room, isAnchor),
  joinTeamRoom: (room: string): void => void callShell('joinTeamRoom:', room),
  quitRoom: (): void => void callShell('quitRoom'),
  openMic: (): void => void callShell('openMic'),
  closeMic: (): void => void callShell('closeMic'),
  openSpeaker: (): void => void callShell('openSpeaker'),
  closeSpeaker: (): void => void callShell('closeSpeaker'),
  showLive: (): void => void callShell('showLive'),
  closeLive: (): void => void callShell('closeLive'),
  openGFMSpeaker: (): void => void callShell('openGFMSpeaker'),
  closeGFMSpeaker: (): void => void callShell('closeGFMSpeaker'),

  applyMsgKey: (): void => void callShell('applyMsgKey'),
  startRecord: (): void => void callShell('startRecord'),
  stopRecord: (): void => void callShell('stopRecord'),
  uploadVoice(): Promise<unknown> {
    if (!device.onNative) return Promise.reject();
    // The resolver is stored before the shell is asked, as in `requestVoice`, but in a single
    // variable, since an upload has no id yet.
    const answer = new Promise((resolve) => (uploadVoiceResolve = resolve));
    callShell('uploadVoice');
    return answer;
  },
  downloadVoice: (id: string): Promise<unknown> => requestVoice(downloadMap, 'downloadVoice:', id),
  playVoice: (id: string): Promise<unknown> => requestVoice(playMap, 'playVoice:', id),
  speechToText: (id: string): Promise<unknown> => requestVoice(speechMap, 'speechToText:', id),
  stopPlay(): void {
    callShell('stopPlay');
    // Waiting plays resolve with undefined instead of staying open, so their callers go on and the
    // same messages can be played again.
    for (const id of [...playMap.keys()]) settle(playMap, id);
  },

  /** Where the shell tells what became of a voice request. */
  voiceAnswered(kind: 'upload' | 'download' | 'play' | 'speech', id: string, answer?: unknown): void {
    // For uploads `id` is not used. The other kinds choose their map by name, so a new kind needs
    // an entry here as well as in the type.
    if (kind === 'upload') uploadVoiceResolve?.(answer);
    else settle({ download: downloadMap, play: playMap, speech: speechMap }[kind], id, answer);
  },
};
