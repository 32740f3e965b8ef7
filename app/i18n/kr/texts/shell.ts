import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/shell';

const { APP_NAME } = flavourConstants;

export default {
  // The tabs
  careplantab: '플랜',
  checkintab: '체크',
  reports: '리포트',
  // The lock
  tovalunelocked: `${APP_NAME} 잠김`,
  unlockwith: `${APP_NAME} 열기: {method}`,
  unlock_use: '잠금 해제: {method}',
  logout: '로그아웃',
  authentication_required: '본인 확인이 필요해요',
  scan_your_face: '얼굴을 화면에 맞춰 주세요',
  scan_your_finger: '손가락을 센서에 대 주세요',
  fitbit_connected: 'Fitbit 연결됨',
  unlock: '잠금 해제',
  unlock_unavailable:
    '기기에서 본인 확인을 할 수 없어요. 화면 잠금을 설정하고 다시 시도하거나 로그아웃하세요. 작성한 내용은 그대로 보관돼요.',
  // When the app can’t show what it should
  other_window: '일기가 다른 창에 열려 있어요',
  other_window_message: '작성한 내용은 그 창에 안전하게 있어요. 한 번에 한 창에서만 쓸 수 있어요.',
  use_it_here: '여기서 사용',
  start_failed: '기록을 열지 못했어요',
  start_failed_message: '사라진 것은 없어요. 다시 시도해 주세요.',
  screen_failed: '화면에 문제가 생겼어요',
  screen_failed_message: '저장한 내용은 안전해요. 다시 시도하거나 뒤로 가세요.',
  not_accepted: '계정에서 받아들이지 않은 내용이 있어요: {names}. 지금도 맞는 내용인지 확인해 주세요.',
  not_accepted_change: '변경한 내용',
  not_saved: '저장되지 않음',
  lost_with_plan: '{name}: 다른 휴대폰에서 이 플랜을 삭제했어요.',
  lost_with_plan_all: '다른 휴대폰에서 플랜을 삭제한 항목:',
  and_more: '외 {count}개',
  stored_newer:
    '이 휴대폰에 있는 기록 일부는 더 새로운 버전의 앱에서 저장됐어요. 앱을 업데이트할 때까지 그대로 보관돼요.',
  stored_damaged:
    '이 휴대폰에 있는 기록 일부를 읽을 수 없어 따로 보관했어요. 이미 전송한 내용은 다시 불러와요. 최근 기록이 남아 있는지 확인해 주세요.',
  phone_full: '휴대폰에 저장할 공간이 없어요. 기록을 잃지 않도록 공간을 비워 주세요.',
  // Syncing
  syncing: '데이터를 준비하고 있어요…',
  problem_syncing: '너무 오래 걸리나요? 건너뛰기',
  keep_open_title: `${APP_NAME} 앱을 열어 주세요`,
  keep_open_body: `${APP_NAME} 앱을 열어 두면 데이터가 늘 동기화되고 안전하게 백업돼요. 여기를 누르세요.`,
  temporary_login_issue: '일시적인 로그인 문제',
  temporary_login_issue_message:
    '로그인하는 중에 문제가 생겼어요. 불편을 드려 죄송해요. 지금 해결하고 있어요. “다시 시도”를 누르거나, “확인”을 눌러 로그인 화면으로 돌아가세요.',
  // Sharing, and plans that come from a care provider
  message_share_app: '건강을 챙길 때 쓰는 앱이에요. 무료니까 한번 보세요: {link}',
  change_provider: '의료기관을 {from}에서 바꿀까요? 새 의료기관: {to}',
  provider_allow: '{provider}에 내 기록을 보여 줄까요?',
  provider_sees: '이 플랜은 {provider}에서 제공해요. 허용하면 그곳에서 내가 기록하는 것을 볼 수 있어요.',
  provider_follows: '내가 허용해서 내 기록을 볼 수 있어요. 그만 보여 주려면 탭하세요.',
  provider_still_follows:
    '{name} 님은 플랜도 제공했기 때문에 내 기록을 계속 볼 수 있어요. 케어팀 맨 아래에서 그만 보여 줄 수 있어요.',
  provider_sees_instead:
    '이 플랜은 {to}에서 제공해요. 허용하면 그곳에서 내가 기록하는 것을 볼 수 있고, {from}에서는 더 이상 볼 수 없어요.',
  provide_access: '이 의료기관의 플랜을 사용할 권한이 없는 것 같아요. 의료기관에 문의해 주세요.',
} satisfies Partial<Record<keyof typeof english, string>>;
