/**
 * Picture names are pinyin, often shortened or misspelled: this table tells the text each one stands for. The
 * first part of the name ("btn_", "img_") and digits at its end are left out.
 */
const table = `
0yuangoutxt 零元购 · 0yuangou 零元购 · 7tian 七天登录
bagua 八卦 · bailianta 百炼塔 · biaoti 行会首领 · baos 宝石 · baoshi 宝石 · baoshixiangqian 宝石镶嵌 · baowu 宝物
baoxiangkaiqi 宝箱开启 · beibao 背包 · boss 首领 · chengjiu 成就 · chengjuu 成就 · chenghaojihuo 称号激活
chengyuanliebiao 成员列表 · chengyuanliebiaoi 成员 · chongji 冲级 · chongjihaoli 冲级豪礼 · chongwu 宠物
chongwujihuo 宠物激活 · chongz 充值 · chongzhi 充值 · chongzhiann 充值 · chuans 传世装备 · chuanshizhuangbei 传世装备
chuangjianhanghui 创建行会 · czfanli 充值返利 · czlb 超值礼包 · dabao 打宝 · dabiaojiangl 达标奖励
dabiaojiangli 达标奖励 · danyao 丹药 · dengji 等级 · dengjibang 等级榜 · dianfengzhan 巅峰之战
dizangbaoku 地藏宝库 · duanzao 锻造 · duihuan 兑换 · duorenboss 多人首领 · escorts 押镖 · fabao 法宝
fabaojihuo 法宝激活 · fabaojianglin 法宝降临 · fabapojiangl 法宝降临 · fenjie 分解 · fenxiang 分享
fhenjiechuans 传世分解 · firstkillreward 首杀奖励 · fldlb 福利大礼包 · fuhuobiaoti 复活 · fuli 福利 · fxyx 分享游戏
geren 个人首领 · gerenboss 个人首领 · giftpower 狂暴之力 · godbeast_show 四象之力 · godGift 财神送礼
gongchengluedi 攻城略地 · gonghuiboss 行会首领 · gongnengkaiqibg 功能预告 · gongnengyugao 功能预告
guoguanzhanjiang 过关斩将 · hanghui 行会 · hanghuiboss 行会首领 · hanghuibuff 行会增益 · hanghuigongneng 行会功能
hanghuigongnengi 功能 · hanghuijiuxi 行会酒席 · hanghuijuanxian 行会捐献 · hanghuishilian 行会试炼
hanghuishouhu 行会守护 · hanghuixinxi 行会信息 · hanghuixixin 行会信息 · haosongshizhuang 豪送时装
hecheng 合成 · hefugonggao 合服公告 · hsshizhuang 豪送时装 · huanhua 幻化 · huizhangzhengduo 会长争夺 · hundun 魂盾
huoban 伙伴 · huodejiangli 获得奖励 · huigui 回归 · inherit_show 传世之力 · jianghu 江湖 · jiasu 加速 · jiaose 角色
jiebiao 劫镖 · jifenshangc 积分商城 · jifenshangcheng 积分商城 · jijin 基金 · jinengxuexi 技能学习
jingbi 金币 · jingji 竞技 · jingjichang 竞技场 · jingjie 境界 · jinglian 精炼 · jinglianchenggong 精炼成功
jingxilibao 惊喜礼包 · jingyan 经验副本 · juanxian 军衔 · juese 角色 · junxian 军衔 · kaifubaozang 开服宝藏
kaifuhd 开服活动 · kaifulibao 开服礼包 · kjzb 快捷装备 · kqlb 开启礼包 · corvask 行会争霸 · leichong 累充
leijichongzhi 累计充值 · lianchonghaoli 连充豪礼 · lianxuchongzhi 连续充值 · liaotian 聊天 · lilain 历练 · lilian 历练
lingjiang 领奖 · lingqu 领取 · longbi 龙币 · meireleichongi 每日累充 · meiribg 每日特惠 · meiridenglu 每日登录
meirileichong 每日累充 · meirilibao 每日礼包 · meiyuebg 每月特惠 · meizhoubg 每周特惠 · mijingditu 秘境地图
miwangzhita 迷惘之塔 · miwangzhitabiao 迷惘之塔 · mysteryShop 神秘商店 · occopy 占领矿脉 · paihang 排行 · paihangbang 排行榜
piliangshiyong 批量使用 · qireleichong 七日累充 · qirileichong 七日累充 · quanfubazhu 全服霸主 · rechargeTitle 充值
rewaijingji 野外竞技 · richang 日常 · richanghuoyue 日常活跃 · richangrenwu 日常任务 · rob 争夺矿脉 · rongyaozl 荣耀战令
rongyu 称号 · rshixiang 四象 · sevenTarget 七日目标 · shangcheng 商城 · shangdian 商店 · shanggujiezhen 上古结阵
share 分享有礼 · shenbingbaoku 神兵宝库 · shenfa 身法 · shenfugoumai 神符购买 · shengshoututeng 圣兽图腾
shenishangren 神秘商人 · shenmi 神秘商店 · shenshouxunbao 神兽寻宝 · shenyou 神佑 · shenyouchuandai 神佑穿戴
shezhi 设置 · shijieboss 世界首领 · shijieditu 世界地图 · shiqucwu 拾取宠物 · shixiang 四象 · shizhuang 时装
shizhuangjihuo 时装激活 · shouling 首领 · shuyaozhen 缚妖阵 · shxiang 四象 · sixiangshux 四象属性 · sjemqi 四象特戒 · skill 技能 · suiyaohun 缚妖魂
tejie 特戒 · tejiejihuo 特戒激活 · tejielibao 特戒礼包 · tequanka 特权卡 · tianti 天梯 · tiaozhanxinmo 挑战心魔
tiejiewenzi 特戒 · tishenglibao 提升礼包 · tishi 提示 · tishixinxi 提示 · tuichuhanghui 退出行会 · weiduanlibao 微端礼包
wuqizhufu 武器祝福 · wxdesktop 添加桌面 · wxshare 分享有礼 · xianjinhongbaoi 现金红包 · xianjinqianbao 现金红包
xianshitehui 限时特惠 · xiandiban 影分身 · xiandingbg 限定特惠 · xiemai 血脉 · xiemaishux 血脉属性 · xilian 洗练 · xitongshezhi 系统设置
xiulian 修炼 · xiuxingjiangli 修行奖励 · xiyubaohe 月光宝盒 · xiyvbaohe 月光宝盒 · xuanshang 悬赏 · xuemai 血脉
xunbao 灵龟寻宝 · yabiao 押镖 · yeaipk 野外竞技 · yongyonganan 法宝 · youjian 邮件 · youli 游历 · yqhy 邀请好友
yuanbao 元宝 · yuanbaob 绑元 · yuanfenfenjie 妖魂分解 · yuanfenhecheng 妖魂合成 · yuanhunfenjie 妖魂分解 · yupei 玉佩
zbei 装备 · zhangu 战鼓 · zhanjdanghli 战将豪礼 · zhanjiang 战将 · zhanjiangfazhen 战将法阵 · zhanjianghuanhua 法阵
zhanjiangjinneng 技能 · zhanjiangshangzhen 战将上阵 · zhanliban 战力榜 · zhanling 战令 · zhanlingdengji 等级
zhanlingmeiri 每日 · zhanlingmeizhou 每周 · zhanlingxianding 限定 · zhanlli 战力 · zhanlun 战轮 · zhenbaoge 珍宝阁
zhengduohuizhang 会长争夺 · tunbingzhan 吞并战 · zhijia 首领之家 · zhuangbeijinglian 装备精炼 · zhuangbeiqiangxing 装备强星
zhuanpantouzi 转盘投资 · zhuansheng 转生 · zhuling 注灵 · zhulizhujiem 七日助力 · zj 战将

duizhan_zi 对战 · shengli 胜利 · shibai 失败 · tiaozhanshibai 挑战失败 · tuijian 推荐 · result_win 胜 · result_defend 守
block 格挡 · crit 暴击 · critPartner 暴击 · cut 免伤 · partner 战将 · dodge_d 闪避 · press_d 压制 · crit_d 暴击
invincible_d 无敌 · numb_d 麻痹 · disNumb_d 抗麻痹 · chuangci 穿刺 · fanji 反击 · attack_job 攻击 · skill_tip 技能
sudu_green 速度 · sudu_red 速度 · zuigao 已达最高 · yimanji 已满级 · yijihuoshuxing 已激活属性
weijihuoshuxing 未激活属性 · wukeyongshuxing 暂无可用属性 · weixiangqian 尚未镶嵌 · chenggong 成功 · dangqianshuxing 当前属性 · xiajieshuxing 下阶属性 · yijihuo 已激活 · dacheng 已达成
yijjieshu 已结束 · jingxz 进行中 · jijiangkais 即将开始 · yigoumai 已购买 · yishouqing 已售罄 · yichouqu 已抽取 · yilingqu 已领取 · yishouji 已收集
weikai 未开启 · weilingqu 未领取 · text_get 领取 · text_geted 已领取 · text_go 前往 · shengji 升级成功
shegjiechenggong 升阶成功 · zanwushuxing 暂无属性 · fanhuicailiao 返还材料 · chongxinjubao 重新聚宝 · jinrubaoku 进入宝库 · kuangbaotxt 狂暴之力
jixiankuangbaotxt 极限狂暴 · zhurubaici 注入百次 · zhurushici 注入十次 · zhuruyici 注入一次 · shuangbei 双倍 · ybjs 押镖加速 · ybsb 押镖双倍
zidongfuhuo 自动复活 · zidonghuishou 自动回收 · gxtg 恭喜通关 · ewai 额外 · meiri 每日 · meizhou 每周 · tiaozhan 挑战
38yuan 38元 · 98yuan 98元 · yuan 元 · 30 30元 · 98 98元 · 198 198元
xianding 限定 · shenhua 神话 · shishi 史诗 · chuanshuo 传说 · taigu 太古 · xiyou 稀有
shishijiayi 史诗+1 · chuanshuojiayi 传说+1 · taigujiayi 太古+1 · xiyoujiayi 稀有+1
qinglongdianz 青龙 · bauhudianz 白虎 · chuquedianz 朱雀 · xuanwudianz 玄武
attr_base 基础属性 · attr_rand 附加属性 · attr_refine 精炼属性 · attr_suit 套装属性 · attr_suitactive 套装激活
zhanli 战力 · shuxing 属性 · qizhen 奇珍 · gongji 攻击 · fangyu 防御 · shengming 生命
attr_power 战斗力 · qiandaobanner 每日签到 · leijizaixianbanner 在线奖励 · shengjibanner 冲级豪礼
wurijubao 五日聚宝 · shimingbeijing 实名有礼 · tuijianyoulibeijing 推荐有礼 · bindPhoneBg 绑定有礼
banner 荣耀战令 · hongbao 红包 · hongbaodakai 红包 · zhanjinegn 战将技能
qianghua 强化 · shengxing 升星 · jineng 技能 · gonggao 公告 · haoyou 好友 · renwu 任务 · huodong 活动
libao 礼包 · baoxiang 宝箱 · baoku 宝库 · jiangli 奖励 · chengwei 称号 · chenghao 称号 · shenqi 神器 · shenbing 神兵
jihuo 激活 · zhuangbei 装备 · xiangqian 镶嵌 · shengjie 升阶 · tupo 突破 · kaiqi 开启 · goumai 购买 · shiyong 使用
queding 确定 · quxiao 取消 · fanhui 返回 · qianwang 前往 · fuhuo 复活 · saodang 扫荡 · jinru 进入 · zhandou 战斗
fenshen 分身 · fuben 副本 · mijing 秘境 · gongcheng 攻城 · gongchengzhan 攻城战 · nimajingsai 神兽寻宝 · lihe 礼盒 · xianshi 限时 · huicheng 回城 · suiji 随机
shouchong 首充 · yueka 月卡 · guizu 贵族 · huiyuan 会员 · zhuanpan 转盘 · choujiang 抽奖 · xunlong 寻龙 · kuangbao 狂暴
`;

const words = new Map(
  table
    .split(/[·\n]/)
    .map((entry) => entry.trim().split(' '))
    .filter((entry): entry is [string, string] => entry.length === 2),
);
const longest = Math.max(...[...words.keys()].map(({ length }) => length));

/** The Chinese text that a picture's name is or stands for, or nothing. Unknown names are read word by word. */
export function textOf(name: string): string | undefined {
  const whole = words.get(name);
  if (whole) return whole;
  const stem = name.replace(/^(btn|img|txt|text|icon|ico|bg|tab)[_.]/, '').replace(/[_.]?(bg|txt|\d+)$/, '');
  if (/^\p{Script=Han}+$/u.test(stem)) return stem;
  return words.get(stem) ?? spell(stem);
}

function spell(stem: string): string | undefined {
  let text = '';
  for (let at = 0; at < stem.length; ) {
    let length = Math.min(longest, stem.length - at);
    while (length > 3 && !words.has(stem.slice(at, at + length))) length--;
    const word = words.get(stem.slice(at, at + length));
    if (!word) return undefined;
    text += word;
    at += length;
  }
  return text || undefined;
}
