import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/shell';

const { APP_NAME } = flavourConstants;

export default {
  // The tabs
  careplantab: '计划',
  checkintab: '打卡',
  reports: '报告',
  // The lock
  tovalunelocked: `${APP_NAME} 已锁定`,
  unlockwith: `用{method}解锁 ${APP_NAME}`,
  unlock_use: '使用{method}',
  logout: '退出登录',
  authentication_required: '需要验证身份',
  scan_your_face: '请面向摄像头',
  scan_your_finger: '请验证指纹',
  fitbit_connected: 'Fitbit 已连接',
  unlock: '解锁',
  unlock_unavailable: '设备无法确认是你本人。请设置好锁屏后重试，或退出登录：你写下的内容会为你保留。',
  // When the app can’t show what it should
  other_window: '你的日记正在另一个窗口中打开',
  other_window_message: '你写的内容都安全地保存在那里。同一时间只能在一个窗口里书写。',
  use_it_here: '在这里使用',
  start_failed: '日记没能打开',
  start_failed_message: '内容都还在。请重试。',
  screen_failed: '这里卡住了',
  screen_failed_message: '你保存的内容是安全的。请重试或返回。',
  not_accepted: '你的账号没有接受这些内容：{names}。请看看它们是否还是你想要的样子。',
  not_accepted_change: '你做的一处更改',
  not_saved: '未保存',
  lost_with_plan: '{name}：所属的计划已在另一部手机上删除。',
  lost_with_plan_all: '以下内容所属的计划已在另一部手机上删除：',
  and_more: '等另外 {count} 项',
  stored_newer: '这部手机上的部分日记来自更新版本的应用。在你更新应用之前，它会原样保留。',
  stored_damaged:
    '这部手机上的部分日记无法读取，已另行保存。已经发送过的内容会重新下载。请看看最近的记录是否都在。',
  phone_full: '这部手机没有空间保存了。请清理一些空间，以免内容丢失。',
  // Syncing
  syncing: '正在准备你的数据…',
  problem_syncing: '等太久了？跳过',
  keep_open_title: `打开 ${APP_NAME}`,
  keep_open_body: `请保持 ${APP_NAME} 打开，让你的数据始终同步、安全并有备份。点这里。`,
  temporary_login_issue: '暂时无法登录',
  temporary_login_issue_message:
    '登录时出了问题。我们知道这很烦人，正在处理。请点“重试”再试一次，或点“好”回到登录页。',
  // Sharing, and plans that come from a care provider
  message_share_app: '我用这个应用管理自己的健康。它是免费的，来看看吧：{link}',
  change_provider: '要把服务机构从“{from}”换成“{to}”吗？',
  provider_allow: '允许“{provider}”查看你的日记吗？',
  provider_sees: '这个计划来自“{provider}”，对方之后可以看到你的记录。',
  provider_follows: '经你允许，可以查看你的记录。点按即可停止。',
  provider_still_follows: '{name}也为你提供了计划，仍可查看你的记录。你可以在照护团队底部停止。',
  provider_sees_instead: '这个计划来自“{to}”，对方之后可以看到你的记录，而“{from}”将无法再看到。',
  provide_access: '这家机构可能还没有向你开放这个计划。请联系对方寻求帮助。',
} satisfies Partial<Record<keyof typeof english, string>>;
