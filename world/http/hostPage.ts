/*
 * Builds the HTML page on which the client starts. The host and the address parameters of a
 * request become a config object, and the page template takes that in together with the font
 * styles, the script list and the files to preload. In the browser the page puts itself in a frame
 * and stops there if the window is wide; otherwise it preloads and starts `loader.js` through
 * `loadLib`, which also moves the bar on the cover. Fonts and login views are read from the build
 * folder at each call, so a build must exist before the page is asked for.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { bundleVersion } from '../../src/base/bundleVersion';
import type { SkinMap } from '../../src/base/SkinRecord';
import { sdkScript } from '../../src/shell/platform/sdk/tarvo';

/**
 * Resolved from the place of this module, so it does not matter in which folder the server was
 * started.
 */
const build = fileURLToPath(new URL('../../build/', import.meta.url));

/** What the page address may switch, so that every platform adapter can be tried in one browser. */
const switches = {
  env: 'number',
  specialType: 'number',
  gameType: 'number',
  lang: 'text',
  quickGame: 'flag',
  showStat: 'flag',
  openidLogin: 'flag',
  copyrightAssets: 'flag',
  banVipMail: 'flag',
  xm: 'flag',
  mz: 'flag',
  oppo: 'flag',
  sq: 'flag',
  bd: 'flag',
  wxXkx: 'flag',
  wx9377: 'flag',
  wx9377sy: 'flag',
} as const;

export type PlatformConfig = Record<string, string | number | boolean>;

/** Settings that the host page hands to the client. `host` is this server as the browser addressed it. */
export function platformConfigFor(host: string, query: URLSearchParams): PlatformConfig {
  // The loop below writes only names listed in `switches`. Of these defaults the address can
  // therefore change `env` alone; an `addr` or `resBase` in it has no effect.
  const config: PlatformConfig = {
    env: 0,
    addr: `ws://${host}/ws`,
    gameKey: 'veldrun',
    resBase: '',
    resPath: 'res/',
    dot: '/dot',
  };
  for (const [name, kind] of Object.entries(switches)) {
    // The first value counts if a name comes twice. An absent name adds no key, so the client sees
    // it as undefined rather than false.
    const value = query.get(name);
    if (value === null) continue;
    // A flag is on for anything but "0": `mz=1` and a bare `mz` give true, `mz=0` gives false. A
    // number must be digits throughout, so `env=2` gives 2, while `env=abc` and `env=-1` are
    // dropped and `env` stays 0. Text goes in as it came and is escaped only when the page is
    // built.
    if (kind === 'flag') config[name] = value !== '0';
    else if (kind === 'text') config[name] = value;
    else if (/^\d+$/.test(value)) config[name] = Number(value);
  }
  return config;
}

/** `versionOf` tells the version in the name of a file under `res`, as the manifest has it. */
export function hostPage(config: PlatformConfig, versionOf: (path: string) => number = () => 1): string {
  // "<" would let an address parameter close the script element.
  const json = (value: object): string => JSON.stringify(value).replaceAll('<', '\\u003c');
  // The keys must be the words that stand between comment signs in the template; a mark without a
  // key would put "undefined" into the page.
  const parts: Record<string, string> = {
    fontFaces: readFileSync(join(build, 'fonts/faces.css'), 'utf8'),
    platformConfig: json(config),
    scripts: json([...scripts, sdkScript(config)]),
    loginFiles: json(loginFiles(versionOf)),
  };
  // The replacement is a function because "$&" and the like in a replacement string would be
  // expanded, and a parameter may contain them. All marks are filled in one pass, so a mark that
  // arrives inside a parameter stays plain text.
  return page.replace(/\/\*(\w+)\*\//g, (_, name: string) => parts[name]!);
}

/**
 * The page uses this list for preloading only and runs none of it but `loader.js`. An entry helps
 * if the script is later asked for at the same address, and is fetched for nothing otherwise.
 */
const scripts = [
  'loader.js',
  'libs/engine.min.js',
  'app.js',
  'libs/loginsupport.min.js',
  'libs/gamesupport.min.js',
  'bin/bundle.min.js',
];

/** What the login screen will ask for, one after another. */
function loginFiles(versionOf: (path: string) => number): string[] {
  // The built file must hold `LoginDlg` with its `uiResMap`; without them this throws and there is
  // no page at all.
  const views = JSON.parse(readFileSync(join(build, 'res/login_views.json'), 'utf8')) as SkinMap;
  const pictures = views.LoginDlg!.uiResMap!.flatMap((resource) => {
    // An entry is either a bare path or a record with a `url`. A ".st" file has its picture beside
    // it under the same name, so a record for `a.st` yields both `a.st` and `a.png`.
    if (typeof resource === 'string') return resource;
    return [resource.url, resource.url.replace(/\.st$/, '.png')];
  });
  // `versionOf` is asked with exactly these paths, which start below `res`: the views without a
  // folder, the pictures with `assets/` in front.
  const files = ['login_views.json', ...pictures.map((path) => `assets/${path}`)];
  // A browser uses a preload only for a request with the same address, so the version has to stand
  // just where the client puts it. The lookahead finds the spot before the last extension and
  // removes nothing: in version 1, `assets/a.b.png` becomes `res/assets/a.b_v1.png`.
  return [
    `res/login_part_${bundleVersion}.json?v=${bundleVersion}`,
    ...files.map((path) => `res/${path.replace(/(?=\.\w+$)/, `_v${versionOf(path)}`)}`),
  ];
}

/** Devices with a Chinese font load none. */
export const localFonts =
  'local("SimHei"), local("PingFang SC"), local("Noto Sans SC"), local("Noto Sans CJK SC")';
/** When the home screen stands even on a slow line. */
const typedFontDelayMs = 20_000;

/**
 * Evaluated once when the module loads, so `localFonts` and the delay must be declared above it,
 * while the marks are filled anew by each call of `hostPage`. The inline script is part of this
 * template literal: a backtick, a backslash or a dollar sign with a brace in it would be read here
 * first, not by the browser.
 */
const page = `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover, user-scalable=no">
<meta name="theme-color" content="#140d0b">
<title>Veldrun · 栖霞纪</title>
<link rel="icon" href="icon.png">
<style>
/*fontFaces*/html, body { margin: 0; height: 100%; overflow: hidden; background: #140d0b; touch-action: none; }
body { font-family: "SimHei", sans-serif; color: #e9d3a0; }
iframe { display: block; margin: 0 auto; border: 0; height: 100%; width: min(100vw, 56.25vh); }
#launchDiv {
  position: fixed; inset: 0; z-index: 10; display: flex; flex-direction: column; align-items: center;
  justify-content: center; gap: 28px; pointer-events: none;
  background: radial-gradient(ellipse at 50% 38%, #4a1f17 0%, #241310 46%, #140d0b 100%);
}
#launchDiv .seal {
  width: 132px; height: 132px; border-radius: 50%; display: grid; place-items: center;
  font-size: 60px; color: #f4dfae; background: radial-gradient(circle at 36% 30%, #8d2f22, #4d1711);
  border: 3px solid #c99a4b; box-shadow: 0 0 0 6px #1d100d, 0 0 0 8px #7c5a2a, 0 10px 46px #d9a24e44;
  animation: glow 2.4s ease-in-out infinite;
}
#launchDiv h1 { margin: 0; font-size: 34px; font-weight: normal; letter-spacing: 14px; text-indent: 14px; }
#launchDiv .bar {
  width: min(62vw, 380px); height: 8px; border-radius: 5px; overflow: hidden;
  background: #0c0706; border: 1px solid #7c5a2a;
}
#launchDiv .bar i {
  display: block; width: 4%; height: 100%; border-radius: 4px; transition: width .35s;
  background: linear-gradient(90deg, #2f7d62, #7fd6ae);
}
#launchDiv p { margin: 0; font-size: 16px; color: #b99a68; min-height: 22px; text-align: center; padding: 0 24px; }
#launchDiv.failed .bar i { background: #b3372b; }
#launchDiv.failed p { color: #ef8d74; }
@keyframes glow { 50% { box-shadow: 0 0 0 6px #1d100d, 0 0 0 8px #c99a4b, 0 10px 66px #f0bd6a88; } }
</style>
</head>
<body>
<div id="launchDiv">
  <div class="seal">霞</div>
  <h1>栖霞纪</h1>
  <div class="bar"><i></i></div>
  <p>正在启程…</p>
</div>
<script>
window.platformConfig = /*platformConfig*/;
(() => {
  // Beside a desktop's width the game keeps the shape of a phone: the page holds itself in a frame.
  if (window.top === window && innerWidth > innerHeight * 0.8) {
    const frame = document.createElement('iframe');
    frame.src = location.href;
    frame.title = document.title;
    document.body.replaceChildren(frame);
    return;
  }

  // The client asks for these one after another; the browser may fetch them all at once.
  const preload = (as, fetchPriority) => (href) => {
    const link = { rel: 'preload', as, fetchPriority, crossOrigin: 'anonymous', href };
    document.head.append(Object.assign(document.createElement('link'), link));
  };
  const scripts = /*scripts*/;
  scripts.forEach(preload('script', 'high'));
  /*loginFiles*/.forEach(preload('fetch', 'low'));

  const cover = document.getElementById('launchDiv');
  const bar = cover.querySelector('i');
  const line = cover.querySelector('p');
  let asked = 0;
  let arrived = 0;

  const fail = (url) => {
    cover.classList.add('failed');
    line.textContent = '文件加载失败：' + url + '，请刷新重试';
    console.error('Script failed to load: ' + url);
  };
  // A network that asks for a login of its own answers with a page in place of a script.
  addEventListener('error', ({ filename }) => filename && arrived < asked && fail(new URL(filename).pathname));

  // What players write to each other takes more characters than the game, which need not wait for them.
  const loadTypedFont = () => {
    const font = new FontFace('SimHei', '${localFonts}, url("fonts/typed.woff2") format("woff2")');
    font.load().then((face) => document.fonts.add(face), () => {});
  };

  // Scripts share globals, so they run in the order in which they were asked for.
  window.loadLib = (path) => {
    const url = path.replace('//', '/'); // "bin//bundle.min.js": not every server takes two slashes for one
    const script = document.createElement('script');
    script.async = false;
    script.crossOrigin = 'anonymous';
    script.src = url;
    asked++;
    script.onload = () => {
      arrived++;
      bar.style.width = Math.round((arrived / Math.max(asked, 6)) * 100) + '%';
    };
    script.onerror = () => fail(url);
    document.body.append(script);
  };

  setTimeout(loadTypedFont, ${typedFontDelayMs});
  loadLib('loader.js');
})();
</script>
</body>
</html>
`;
