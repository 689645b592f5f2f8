/*
 * Checks how a role is created and when that happens without the player, with the network call
 * replaced by a spy. Each test of the first group starts with a server that accepts the role as
 * user 7, and overrides that answer where it wants a refusal. Refusals are compared by the text
 * the player would read. The table at the end sets the platform rules in the shared config and
 * clears them again.
 */
import { afterEach, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { config } from '#app';
import { pb } from '#pb';
import { netService } from '../../net/netService';
import { platformSdk } from '../../shell/platform/platformSdk';
import { createRoleAlone, mayCreateRoleAlone } from './automaticRole';
import { loginContext } from './LoginContext';
import { createRole, refusalTexts, Sex } from './roleCreation';

describe('a new role', () => {
  let send: MockInstance<typeof netService.sendAndWait>;

  beforeEach(() => {
    loginContext.init();
    send = vi.spyOn(netService, 'sendAndWait');
    send.mockResolvedValue(new pb.CreateUserAck({ user: { userid: 7 } }));
  });

  afterEach(() => vi.restoreAllMocks());

  const create = (name: string) => createRole({ name, sex: Sex.FEMALE, figure: 11 });

  it('is named without white space', async () => {
    expect(await create(' 云 舒\u3000')).toBeNull();
    expect(send.mock.lastCall?.[0]).toMatchObject({
      nickName: '云舒',
      sex: 1,
      avatar: 'role.d/female/11.jpg',
    });
    expect(loginContext.player.userId).toBe(7);
  });

  // The first two names fail on their length before anything is sent. Fail code 21 means a taken
  // name, another code than 0 an illegal one. A rejection with a positive code has the empty text,
  // since the server has given its own reason.
  it.each([
    { name: ' 云 ', text: '角色名字长度不能少于2个字' },
    { name: '一二三四五六', text: '角色名字长度不能多于5个字' },
    { name: '云舒', answer: { failCode: 21 }, text: '昵称已被占用' },
    { name: '云舒', answer: { failCode: 5 }, text: '昵称中包含非法字符' },
    { name: '云舒', failure: 'CreateUserReq,timeout', text: '创建失败，请检查网络后重试' },
    { name: '云舒', failure: { code: 3, message: '名额已满' }, text: '' },
  ])('"$name" is refused after $answer$failure: $text', async ({ name, answer, failure, text }) => {
    if (failure) send.mockRejectedValue(failure);
    else send.mockResolvedValue(new pb.CreateUserAck(answer));
    const refusal = await create(name);
    expect(refusalTexts[refusal!]).toBe(text);
    // The player takes over the user only from an answer with fail code 0.
    expect(loginContext.player.userId).toBe(0);
  });

  it('does not hang on the text check of the platform', async () => {
    // A failing check counts as a yes, so the first role is created; only a plain false refuses
    // the second.
    vi.spyOn(platformSdk, 'checkUic').mockRejectedValueOnce('no such service').mockResolvedValueOnce(false);
    expect(await create('云舒')).toBeNull();
    expect(refusalTexts[(await create('云舒'))!]).toBe('昵称中包含非法字符');
  });

  it('is left to the player when the server has no name for it', async () => {
    // Each of the three attempts ends without a name, so no role is requested.
    send.mockRejectedValue('RoleGetRandomNameReq,timeout');
    expect(await createRoleAlone()).toBe(false);
  });
});

// `fresh` is an account without other roles, `veteran` one with some. Null rules forbid it for
// both, an empty list allows it for both.
it.each([
  { rules: null, fresh: false, veteran: false },
  { rules: [], fresh: true, veteran: true },
  { rules: [{ platform: 'elsewhere' }], fresh: false, veteran: false },
  { rules: [{ platform: 'here' }], fresh: true, veteran: false },
  { rules: [{ platform: 'here', oldPlayerEnable: true }], fresh: true, veteran: true },
])('makes roles alone by the rules $rules', ({ rules, fresh, veteran }) => {
  vi.spyOn(platformSdk, 'platform', 'get').mockReturnValue('here');
  config.isAutoCreateRole = rules;
  expect([mayCreateRoleAlone(false), mayCreateRoleAlone(true)]).toEqual([fresh, veteran]);
  config.isAutoCreateRole = null;
  vi.restoreAllMocks();
});
