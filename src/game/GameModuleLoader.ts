import { platformConfig } from '../shell/platform/platformConfig';

/** Scripts of each module, for pages that do not ship the game in the main bundle. */
export interface ModuleManifest {
  /** Paths that are imported as modules instead of running as plain scripts. */
  systemjs?: string[];
  [moduleName: string]: string | string[] | undefined;
}

export const GameModuleLoader = {
  /** Without a manifest on the page the module is already there. */
  async loadModule(name: string): Promise<void> {
    const paths = pageManifest()?.[name];
    if (paths) await GameModuleLoader.loadScripts(paths);
  },

  async loadScripts(paths: string | string[]): Promise<void> {
    const modules = pageManifest()?.systemjs ?? [];
    const all = [paths].flat();
    await Promise.all(all.filter((path) => !modules.includes(path)).map(GameModuleLoader.loadScript));
    const imported = all.filter((path) => modules.includes(path)).map((path) => ownAddress(withSlash(path)));
    await Promise.all(imported.map((url) => import(/* @vite-ignore */ url)));
  },

  loadScript(url: string): Promise<void> {
    return new Promise((resolve, reject) => {
      const script = document.createElement('script');
      script.async = false;
      script.crossOrigin = 'anonymous';
      script.onload = () => resolve();
      script.onerror = reject;
      script.src = ownAddress(url);
      document.head.append(script);
    });
  },
};

function pageManifest(): ModuleManifest | undefined {
  return (globalThis as { manifest?: ModuleManifest }).manifest;
}

function withSlash(path: string): string {
  return path.startsWith('/') ? path : `/${path}`;
}

/** Code comes from the page's own host or the deployment's resource host, wherever a list may point. */
function ownAddress(path: string): string {
  const url = new URL(path, location.href);
  const hosts = [location.origin, new URL(platformConfig.resBase || '.', location.href).origin];
  if (!hosts.includes(url.origin)) throw new Error(`Scripts of ${url.origin} do not run here`);
  return url.href;
}
