/**
 * Picture names are pinyin, often shortened or misspelled: this table tells the text each one stands for. The
 * first part of the name ("btn_", "img_") and digits at its end are left out.
 */
const table = `
0yuangou 零元购 · 0yuangoutxt 零元购 · 198 198元 · 30 30元 · 38yuan 38元 · 7tian 七天登录 · 98 98元
98yuan 98元 · attack_job 攻击 · attr_base 基础属性 · attr_power 战斗力 · attr_rand 附加属性
attr_refine 精炼属性 · attr_suit 套装属性 · attr_suitactive 套装激活 · bagua 八卦 · bailianta 百炼塔
banner 荣耀战令 · baoku 宝库 · baos 宝石 · baoshi 宝石 · baoshixiangqian 宝石镶嵌 · baowu 宝物 · baoxiang 宝箱
baoxiangkaiqi 宝箱开启 · bauhudianz 白虎 · beibao 背包 · biaoti 行会首领 · bindPhoneBg 绑定有礼 · block 格挡
boss 首领 · chenggong 成功 · chenghao 称号 · chenghaojihuo 称号激活 · chengjiu 成就 · chengjuu 成就
chengwei 称号 · chengyuanliebiao 成员列表 · chengyuanliebiaoi 成员 · chongji 冲级 · chongjihaoli 冲级豪礼
chongwu 宠物 · chongwujihuo 宠物激活 · chongxinjubao 重新聚宝 · chongz 充值 · chongzhi 充值 · chongzhiann 充值
choujiang 抽奖 · chuangci 穿刺 · chuangjianhanghui 创建行会 · chuans 传世装备 · chuanshizhuangbei 传世装备
chuanshuo 传说 · chuanshuojiayi 传说+1 · chuquedianz 朱雀 · corvask 行会争霸 · crit 暴击 · crit_d 暴击
critPartner 暴击 · cut 免伤 · czfanli 充值返利 · czlb 超值礼包 · dabao 打宝 · dabiaojiangl 达标奖励
dabiaojiangli 达标奖励 · dacheng 已达成 · dangqianshuxing 当前属性 · danyao 丹药 · dengji 等级
dengjibang 等级榜 · dianfengzhan 巅峰之战 · disNumb_d 抗麻痹 · dizangbaoku 地藏宝库 · dodge_d 闪避
duanzao 锻造 · duihuan 兑换 · duizhan_zi 对战 · duorenboss 多人首领 · escorts 押镖 · ewai 额外 · fabao 法宝
fabaojianglin 法宝降临 · fabaojihuo 法宝激活 · fabapojiangl 法宝降临 · fangyu 防御 · fanhui 返回
fanhuicailiao 返还材料 · fanji 反击 · fenjie 分解 · fenshen 分身 · fenxiang 分享 · fhenjiechuans 传世分解
firstkillreward 首杀奖励 · fldlb 福利大礼包 · fuben 副本 · fuhuo 复活 · fuhuobiaoti 复活 · fuli 福利
fxyx 分享游戏 · geren 个人首领 · gerenboss 个人首领 · giftpower 狂暴之力 · godbeast_show 四象之力
godGift 财神送礼 · gongcheng 攻城 · gongchengluedi 攻城略地 · gongchengzhan 攻城战 · gonggao 公告
gonghuiboss 行会首领 · gongji 攻击 · gongnengkaiqibg 功能预告 · gongnengyugao 功能预告 · goumai 购买
guizu 贵族 · guoguanzhanjiang 过关斩将 · gxtg 恭喜通关 · hanghui 行会 · hanghuiboss 行会首领
hanghuibuff 行会增益 · hanghuigongneng 行会功能 · hanghuigongnengi 功能 · hanghuijiuxi 行会酒席
hanghuijuanxian 行会捐献 · hanghuishilian 行会试炼 · hanghuishouhu 行会守护 · hanghuixinxi 行会信息
hanghuixixin 行会信息 · haosongshizhuang 豪送时装 · haoyou 好友 · hecheng 合成 · hefugonggao 合服公告
hongbao 红包 · hongbaodakai 红包 · hsshizhuang 豪送时装 · huanhua 幻化 · huicheng 回城 · huigui 回归
huiyuan 会员 · huizhangzhengduo 会长争夺 · hundun 魂盾 · huoban 伙伴 · huodejiangli 获得奖励 · huodong 活动
inherit_show 传世之力 · invincible_d 无敌 · jianghu 江湖 · jiangli 奖励 · jiaose 角色 · jiasu 加速
jiebiao 劫镖 · jifenshangc 积分商城 · jifenshangcheng 积分商城 · jihuo 激活 · jijiangkais 即将开始
jijin 基金 · jineng 技能 · jinengxuexi 技能学习 · jingbi 金币 · jingji 竞技 · jingjichang 竞技场
jingjie 境界 · jinglian 精炼 · jinglianchenggong 精炼成功 · jingxilibao 惊喜礼包 · jingxz 进行中
jingyan 经验副本 · jinru 进入 · jinrubaoku 进入宝库 · jixiankuangbaotxt 极限狂暴 · juanxian 军衔 · juese 角色
junxian 军衔 · kaifubaozang 开服宝藏 · kaifuhd 开服活动 · kaifulibao 开服礼包 · kaiqi 开启 · kjzb 快捷装备
kqlb 开启礼包 · kuangbao 狂暴 · kuangbaotxt 狂暴之力 · leichong 累充 · leijichongzhi 累计充值
leijizaixianbanner 在线奖励 · lianchonghaoli 连充豪礼 · lianxuchongzhi 连续充值 · liaotian 聊天 · libao 礼包
lihe 礼盒 · lilain 历练 · lilian 历练 · lingjiang 领奖 · lingqu 领取 · longbi 龙币 · meireleichongi 每日累充
meiri 每日 · meiribg 每日特惠 · meiridenglu 每日登录 · meirileichong 每日累充 · meirilibao 每日礼包
meiyuebg 每月特惠 · meizhou 每周 · meizhoubg 每周特惠 · mijing 秘境 · mijingditu 秘境地图
miwangzhita 迷惘之塔 · miwangzhitabiao 迷惘之塔 · mysteryShop 神秘商店 · nimajingsai 神兽寻宝 · numb_d 麻痹
occopy 占领矿脉 · paihang 排行 · paihangbang 排行榜 · partner 战将 · piliangshiyong 批量使用 · pingju 平局 · press_d 压制
qiandaobanner 每日签到 · qianghua 强化 · qianwang 前往 · qinglongdianz 青龙 · qireleichong 七日累充
qirileichong 七日累充 · qizhen 奇珍 · quanfubazhu 全服霸主 · queding 确定 · quxiao 取消 · rechargeTitle 充值
renwu 任务 · result_defend 守 · result_win 胜 · rewaijingji 野外竞技 · richang 日常 · richanghuoyue 日常活跃
richangrenwu 日常任务 · rob 争夺矿脉 · rongyaozl 荣耀战令 · rongyu 称号 · rshixiang 四象 · saodang 扫荡
sevenTarget 七日目标 · shangcheng 商城 · shangdian 商店 · shanggujiezhen 上古结阵 · share 分享有礼
shegjiechenggong 升阶成功 · shenbing 神兵 · shenbingbaoku 神兵宝库 · shenfa 身法 · shenfugoumai 神符购买
shengji 升级成功 · shengjibanner 冲级豪礼 · shengjie 升阶 · shengli 胜利 · shengming 生命
shengshoututeng 圣兽图腾 · shengxing 升星 · shenhua 神话 · shenishangren 神秘商人 · shenmi 神秘商店
shenqi 神器 · shenshouxunbao 神兽寻宝 · shenyou 神佑 · shenyouchuandai 神佑穿戴 · shezhi 设置 · shibai 失败
shijieboss 世界首领 · shijieditu 世界地图 · shimingbeijing 实名有礼 · shiqucwu 拾取宠物 · shishi 史诗
shishijiayi 史诗+1 · shixiang 四象 · shiyong 使用 · shizhuang 时装 · shizhuangjihuo 时装激活 · shouchong 首充
shouling 首领 · shuangbei 双倍 · shuxing 属性 · shuyaozhen 缚妖阵 · shxiang 四象 · sixiangshux 四象属性
sjemqi 四象特戒 · skill 技能 · skill_tip 技能 · sudu_green 速度 · sudu_red 速度 · suiji 随机
suiyaohun 缚妖魂 · taigu 太古 · taigujiayi 太古+1 · tejie 特戒 · tejiejihuo 特戒激活 · tejielibao 特戒礼包
tequanka 特权卡 · text_get 领取 · text_geted 已领取 · text_go 前往 · tianti 天梯 · tiaozhan 挑战
tiaozhanshibai 挑战失败 · tiaozhanxinmo 挑战心魔 · tiejiewenzi 特戒 · tishenglibao 提升礼包 · tishi 提示
tishixinxi 提示 · tuichuhanghui 退出行会 · tuijian 推荐 · tuijianyoulibeijing 推荐有礼 · tunbingzhan 吞并战
tupo 突破 · weiduanlibao 微端礼包 · weijihuoshuxing 未激活属性 · weikai 未开启 · weilingqu 未领取
weixiangqian 尚未镶嵌 · wukeyongshuxing 暂无可用属性 · wuqizhufu 武器祝福 · wurijubao 五日聚宝
wxdesktop 添加桌面 · wxshare 分享有礼 · xiajieshuxing 下阶属性 · xiandiban 影分身 · xianding 限定
xiandingbg 限定特惠 · xiangqian 镶嵌 · xianjinhongbaoi 现金红包 · xianjinqianbao 现金红包 · xianshi 限时
xianshitehui 限时特惠 · xiemai 血脉 · xiemaishux 血脉属性 · xilian 洗练 · xitongshezhi 系统设置 · xiulian 修炼
xiuxingjiangli 修行奖励 · xiyou 稀有 · xiyoujiayi 稀有+1 · xiyubaohe 月光宝盒 · xiyvbaohe 月光宝盒
xuanshang 悬赏 · xuanwudianz 玄武 · xuemai 血脉 · xunbao 灵龟寻宝 · xunlong 寻龙 · yabiao 押镖 · ybjs 押镖加速
ybsb 押镖双倍 · yeaipk 野外竞技 · yichouqu 已抽取 · yigoumai 已购买 · yijihuo 已激活
yijihuoshuxing 已激活属性 · yijjieshu 已结束 · yilingqu 已领取 · yimanji 已满级 · yishouji 已收集
yishouqing 已售罄 · yongyonganan 法宝 · youjian 邮件 · youli 游历 · yqhy 邀请好友 · yuan 元 · yuanbao 元宝
yuanbaob 绑元 · yuanfenfenjie 妖魂分解 · yuanfenhecheng 妖魂合成 · yuanhunfenjie 妖魂分解 · yueka 月卡
yupei 玉佩 · zanwushuxing 暂无属性 · zbei 装备 · zhandou 战斗 · zhangu 战鼓 · zhanjdanghli 战将豪礼
zhanjiang 战将 · zhanjiangfazhen 战将法阵 · zhanjianghuanhua 法阵 · zhanjiangjinneng 技能
zhanjiangshangzhen 战将上阵 · zhanjinegn 战将技能 · zhanli 战力 · zhanliban 战力榜 · zhanling 战令
zhanlingdengji 等级 · zhanlingmeiri 每日 · zhanlingmeizhou 每周 · zhanlingxianding 限定 · zhanlli 战力
zhanlun 战轮 · zhenbaoge 珍宝阁 · zhengduohuizhang 会长争夺 · zhijia 首领之家 · zhuangbei 装备
zhuangbeijinglian 装备精炼 · zhuangbeiqiangxing 装备强星 · zhuanpan 转盘 · zhuanpantouzi 转盘投资
zhuansheng 转生 · zhuling 注灵 · zhulizhujiem 七日助力 · zhurubaici 注入百次 · zhurushici 注入十次
zhuruyici 注入一次 · zidongfuhuo 自动复活 · zidonghuishou 自动回收 · zj 战将 · zuigao 已达最高
`;

/**
 * Entries are parted by a dot within a line and by the line break at its end, so both must split.
 * 'boss 首领' becomes the pair of key and text. The empty pieces before the first and after the last
 * line have one part and are dropped; so would be an entry with a second space, which means that
 * neither a key nor its text may contain one.
 */
const words = new Map(
  table
    .split(/[·\n]/)
    .map((entry) => entry.trim().split(' '))
    .filter((entry): entry is [string, string] => entry.length === 2),
);
/**
 * The length of the longest key, so that spell need not try longer pieces. It follows the table
 * when entries are added.
 */
const longest = Math.max(...[...words.keys()].map(({ length }) => length));

/** The Chinese text that a picture's name is or stands for, or nothing. Unknown names are read word by word. */
export function textOf(name: string): string | undefined {
  // The full name must be tried before anything is cut off, because some keys contain what the
  // next step removes: 'meiribg' is 每日特惠 while 'meiri' is only 每日, and '198' would lose all its
  // digits.
  const whole = words.get(name);
  if (whole) return whole;
  // Takes off at most one prefix, which needs its '_' or '.', and then at most one ending, where
  // the separator is optional. 'btn_chongzhi2' becomes 'chongzhi'. With two endings only the last
  // goes: 'libao2bg' leaves 'libao2', which cannot be read because of the digit. A prefixed
  // 'img_meiribg' ends up as 'meiri', since the full name is not a key.
  const stem = name.replace(/^(btn|img|txt|text|icon|ico|bg|tab)[_.]/, '').replace(/[_.]?(bg|txt|\d+)$/, '');
  if (/^\p{Script=Han}+$/u.test(stem)) return stem;
  // For a stem that is a key, spell would find the same text at its first try; the direct lookup
  // just saves the walk.
  return words.get(stem) ?? spell(stem);
}

/**
 * Reads a stem from left to right, taking the longest key that fits at each place. 'meirichongzhi'
 * is tried at 13 letters, then shorter down to 'meiri' (每日); the rest is 'chongzhi' (充值), so the
 * result is 每日充值. A choice once made is not taken back, so a new long key can change how stems
 * that begin with it are read.
 */
function spell(stem: string): string | undefined {
  let text = '';
  for (let at = 0; at < stem.length; ) {
    let length = Math.min(longest, stem.length - at);
    // Stops at three letters whether or not they are a key. Shorter keys therefore count only as
    // the very end of a stem, where fewer letters remain: 'jinengzj' is read as 技能战将, but
    // 'zjjineng' is not read at all.
    while (length > 3 && !words.has(stem.slice(at, at + length))) length--;
    const word = words.get(stem.slice(at, at + length));
    // One unknown piece rejects the whole name, so callers never get half a text.
    if (!word) return undefined;
    text += word;
    // The length is at least 1 while letters remain, so the loop always moves on.
    at += length;
  }
  // An empty stem, as left of a name like '12', skips the loop and must also count as unknown.
  return text || undefined;
}
