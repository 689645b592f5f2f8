import { config } from '#app';
import { platformSdk } from '../../shell/platform/platformSdk';

/** Under which application the login server looks for the account's servers. */
export function platformAppId(): string {
  return platformSdk.serverGroup || config.DEFAULT_PLATFORM;
}
