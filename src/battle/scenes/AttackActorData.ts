import type { pb } from '#pb';

/** What a scene remembers of each player whom it has seen. */
export interface AttackActorData {
  id: number;
  name: string;
  icon: string;
  sex: number;
  lv: number;
  guildName: string;
}

export function attackActorOf({
  userId: id,
  name,
  avatar: icon,
  sex,
  lvl: lv,
  guildName,
}: pb.SceneUserInfo): AttackActorData {
  return { id, name, icon, sex, lv, guildName };
}
