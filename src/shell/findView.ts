import { runtimeClasses } from '#engine';
import type { DialogClass } from '../base/UILayerManager';
import { PlatformEnv, platformConfig } from './platform/platformConfig';
import type { ViewName } from './ViewName';

const missing = new Set<ViewName>();

/** The class that a feature offers under this name. Who develops the game hears once of each that is not there. */
export function findView<Type = DialogClass>(name: ViewName): Type | undefined {
  const type = runtimeClasses.get(name) as Type | undefined;
  if (!type && platformConfig.env === PlatformEnv.DEVELOPMENT && !missing.has(name)) {
    missing.add(name);
    console.warn(`No view is registered as ${name}`);
  }
  return type;
}
