import { pb } from '#pb';
import { netService } from '../../net/netService';
import { refusalCode } from '../../net/SocketConnection';
import { dotReporter } from '../../shell/platform/dotReporter';
import { isTextAllowed } from './isTextAllowed';
import { loginContext } from './LoginContext';

export const Sex = { MALE: 0, FEMALE: 1 } as const;
export type Sex = (typeof Sex)[keyof typeof Sex];

/** Folders of the head figures. */
export const SEX_URL: Record<Sex, string> = { [Sex.MALE]: 'role.d/male/', [Sex.FEMALE]: 'role.d/female/' };

export const figureUrl = (sex: Sex, figure: number): string => `${SEX_URL[sex]}${figure}.jpg`;

/** Head figures of each sex, numbered from 0. */
export const figureCount = 12;

/** The last one is only for those who look for it. */
export const randomFigure = (): number => Math.floor(Math.random() * (figureCount - 1));

/** The role in its first clothes. */
export const skeletonUrls: Record<Sex, string> = {
  [Sex.MALE]: 'spine.d/hero/zhanshi_nan.sk',
  [Sex.FEMALE]: 'spine.d/hero/zhanshi_nv.sk',
};

/** Why a role was not created. */
export const NameCheckResult = {
  INVALID: 0,
  EXTENT_MIN: 1,
  EXTENT_MAX: 2,
  NAME_EXIST: 3,
  NAME_ILLEGA: 4,
  /** By the server, which has said why. */
  REFUSED: 5,
} as const;
export type NameCheckResult = (typeof NameCheckResult)[keyof typeof NameCheckResult];

export const refusalTexts: Record<NameCheckResult, string> = {
  [NameCheckResult.INVALID]: '创建失败，请检查网络后重试',
  [NameCheckResult.EXTENT_MIN]: '角色名字长度不能少于2个字',
  [NameCheckResult.EXTENT_MAX]: '角色名字长度不能多于5个字',
  [NameCheckResult.NAME_EXIST]: '昵称已被占用',
  [NameCheckResult.NAME_ILLEGA]: '昵称中包含非法字符',
  [NameCheckResult.REFUSED]: '',
};

const nameTakenCode = 21;

export interface NewRole {
  name: string;
  sex: Sex;
  figure: number;
}

/** A free name from the server; empty when it has none. Rejects when the server does not answer. */
export async function requestRandomName(sex: Sex): Promise<string> {
  const answer = await netService.sendAndWait(new pb.RoleGetRandomNameReq({ sex }));
  return answer.succeeded ? answer.name : '';
}

export function checkNameLength(name: string): NameCheckResult | null {
  if (name.length < 2) return NameCheckResult.EXTENT_MIN;
  return name.length > 5 ? NameCheckResult.EXTENT_MAX : null;
}

/** Null when the role exists, else the reason for the refusal. White space in the name does not count. */
export async function createRole({ name, sex, figure }: NewRole): Promise<NameCheckResult | null> {
  const nickName = name.replace(/\s/g, '');
  const refusal = checkNameLength(nickName);
  if (refusal !== null) return refusal;
  if (!(await isTextAllowed(nickName, 'createrole'))) return NameCheckResult.NAME_ILLEGA;
  const request = new pb.CreateUserReq({
    nickName,
    sex,
    avatar: figureUrl(sex, figure),
    kingdom: 1,
    jobId: 1,
  });
  try {
    const answer = await netService.sendAndWait(request);
    if (answer.failCode === nameTakenCode) return NameCheckResult.NAME_EXIST;
    if (answer.failCode !== 0) return NameCheckResult.NAME_ILLEGA;
    loginContext.player.onCreateRole(answer);
  } catch (reason) {
    return (refusalCode(reason) ?? 0) > 0 ? NameCheckResult.REFUSED : NameCheckResult.INVALID;
  }
  dotReporter.firstToCreateRole();
  dotReporter.deviceModel();
  return null;
}
