import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/shell';

const { APP_NAME } = flavourConstants;

export default {
  // The tabs
  careplantab: 'プラン',
  checkintab: 'チェック',
  reports: 'レポート',
  // The lock
  tovalunelocked: `${APP_NAME}はロックされています`,
  unlockwith: `{method}でロックを解除して${APP_NAME}を開きます`,
  unlock_use: '{method}を使う',
  logout: 'ログアウト',
  authentication_required: '本人確認が必要です',
  scan_your_face: '顔をカメラに向けてください',
  scan_your_finger: '指をセンサーに当ててください',
  fitbit_connected: 'Fitbitとつながりました',
  unlock: 'ロックを解除',
  unlock_unavailable:
    'この端末では本人確認ができません。画面ロックを設定してもう一度お試しいただくか、ログアウトしてください。書いたものは残ります。',
  // When the app can’t show what it should
  other_window: '記録は別のウィンドウで開いています',
  other_window_message: '書いたものは、そちらに無事に残っています。書き込めるウィンドウは一度に1つだけです。',
  use_it_here: 'ここで使う',
  start_failed: '記録を開けませんでした',
  start_failed_message: '何も失われていません。もう一度お試しください。',
  screen_failed: '画面が止まってしまいました',
  screen_failed_message: '保存したものは無事です。もう一度試すか、前の画面に戻ってください。',
  not_accepted:
    'アカウントに反映されなかったものがあります：{names}。内容がいまも正しいか、確かめてください。',
  not_accepted_change: '行った変更',
  not_saved: '保存されていません',
  lost_with_plan: '{name}：このプランは別のスマートフォンで削除されました。',
  lost_with_plan_all: '次のもののプランは、別のスマートフォンで削除されました：',
  and_more: 'ほか{count}件',
  stored_newer:
    'この端末の記録の一部は、新しいバージョンのアプリで保存されたものです。アプリを更新するまで、そのまま保管されます。',
  stored_damaged:
    'この端末の記録の一部を読み込めなかったため、別に保管しました。送信済みの内容はもう一度読み込まれます。最近の記録があるかどうか確認してください。',
  phone_full:
    'このスマートフォンには保存する空きがありません。記録が失われないよう、空き容量を増やしてください。',
  // Syncing
  syncing: 'データを準備しています…',
  problem_syncing: '時間がかかるときは、スキップ',
  keep_open_title: `${APP_NAME}アプリを開いてください`,
  keep_open_body: `${APP_NAME}を開いたままにすると、データがいつも同期され、安全にバックアップされます。ここをタップしてください。`,
  temporary_login_issue: 'ログインの一時的な不具合',
  temporary_login_issue_message:
    'ログインできませんでした。ご不便をおかけしています。いま対応していますので、「もう一度試す」をタップするか、「OK」でログイン画面に戻ってください。',
  // Sharing, and plans that come from a care provider
  message_share_app: 'このアプリで健康管理をしています。無料なので、よかったら見てみてください：{link}',
  change_provider: '提供元を{from}から{to}に変更しますか？',
  provider_allow: '{provider}に記録を見せますか？',
  provider_sees: 'このプランの提供元は{provider}です。使いはじめると、提供元が記録を見られるようになります。',
  provider_follows: 'あなたが許可したので、記録を見ることができます。やめるにはタップしてください。',
  provider_still_follows:
    '{name}さんはプランの提供元でもあるため、引き続き記録を見ることができます。ケアチームの一番下でやめられます。',
  provider_sees_instead:
    'このプランの提供元は{to}です。使いはじめると、{to}が記録を見られるようになり、{from}は見られなくなります。',
  provide_access: 'この提供元のプランは、まだ利用できないようです。提供元に問い合わせてください。',
} satisfies Partial<Record<keyof typeof english, string>>;
