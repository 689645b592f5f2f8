import { config } from '#app';
import { platformSdk } from '../../shell/platform/platformSdk';
import { createRole, requestRandomName, Sex } from './roleCreation';

const attempts = 3;

/** Some platforms want their players in the game without a look at the role screen. */
export function mayCreateRoleAlone(hasOtherRoles: boolean): boolean {
  const rules = config.isAutoCreateRole;
  if (!rules) return false;
  if (!rules.length) return true;
  const rule = rules.find(({ platform }) => platform === platformSdk.platform);
  return !!rule && (!hasOtherRoles || !!rule.oldPlayerEnable);
}

/** False when no name was accepted: then the player names the role himself. */
export async function createRoleAlone(): Promise<boolean> {
  const sex = Math.random() < 0.5 ? Sex.MALE : Sex.FEMALE;
  for (let attempt = 0; attempt < attempts; attempt++) {
    const name = await requestRandomName(sex).catch(() => '');
    if (name && (await createRole({ name, sex, figure: 0 })) === null) return true;
  }
  return false;
}
