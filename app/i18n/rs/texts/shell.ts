import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/shell';

const { APP_NAME } = flavourConstants;

export default {
  // The tabs
  careplantab: 'План',
  checkintab: 'Запись',
  reports: 'Отчёты',
  // The lock
  tovalunelocked: `Приложение ${APP_NAME} заблокировано`,
  unlockwith: `Чтобы открыть ${APP_NAME}, используйте {method}`,
  unlock_use: 'Использовать {method}',
  logout: 'Выйти',
  authentication_required: 'Подтвердите, что это вы',
  scan_your_face: 'Посмотрите в камеру',
  scan_your_finger: 'Приложите палец',
  fitbit_connected: 'Fitbit подключён',
  unlock: 'Разблокировать',
  unlock_unavailable:
    'Устройство не может подтвердить, что это вы. Настройте блокировку экрана и попробуйте ещё раз или выйдите из аккаунта: всё, что вы записали, сохранится.',
  // When the app can’t show what it should
  other_window: 'Дневник открыт в другом окне',
  other_window_message: 'Всё записанное там в сохранности. Писать можно только в одном окне сразу.',
  use_it_here: 'Продолжить здесь',
  start_failed: 'Дневник не открылся',
  start_failed_message: 'Ничего не потеряно. Попробуйте ещё раз.',
  screen_failed: 'Здесь что-то застряло',
  screen_failed_message: 'Всё сохранённое в порядке. Попробуйте ещё раз или вернитесь назад.',
  not_accepted: 'Ваш аккаунт не принял: {names}. Проверьте, всё ли там по-прежнему верно.',
  not_accepted_change: 'одно из ваших изменений',
  not_saved: 'Не сохранено',
  lost_with_plan: '{name}: план, к которому это относится, удалён на другом телефоне.',
  lost_with_plan_all: 'План, к которому это относится, удалён на другом телефоне:',
  and_more: 'и ещё {count}',
  stored_newer:
    'Часть вашего дневника на этом телефоне сохранена более новой версией приложения. Она останется в целости, пока вы не обновите приложение.',
  stored_damaged:
    'Часть вашего дневника на этом телефоне не удалось прочитать, она отложена. Всё, что уже было отправлено, загрузится снова. Проверьте, на месте ли последние записи.',
  phone_full: 'На этом телефоне не хватает места. Освободите память, чтобы ничего не потерялось.',
  // Syncing
  syncing: 'Готовим ваши данные…',
  problem_syncing: 'Слишком долго? Пропустить',
  keep_open_title: `Откройте приложение ${APP_NAME}`,
  keep_open_body: `Не закрывайте ${APP_NAME}, чтобы данные всегда были актуальны, защищены и сохранены в копии. Нажмите здесь.`,
  temporary_login_issue: 'Вход временно не работает',
  temporary_login_issue_message:
    'Войти не удалось. Понимаем, что это неприятно, и уже разбираемся. Нажмите «Повторить», чтобы попробовать ещё раз, или «ОК», чтобы вернуться ко входу.',
  // Sharing, and plans that come from a care provider
  message_share_app: 'Это приложение помогает мне следить за здоровьем. Оно бесплатное, посмотрите: {link}',
  change_provider: 'Сменить клинику? Сейчас: {from}. Новая: {to}.',
  provider_allow: 'Открыть доступ к вашему дневнику? Кому: {provider}',
  provider_sees: 'Этот план составили здесь: {provider}. Там смогут видеть ваши записи.',
  provider_follows: 'Видит ваши записи с вашего разрешения. Нажмите, чтобы закрыть доступ.',
  provider_still_follows:
    '{name}: отсюда у вас и план, поэтому ваши записи там по-прежнему видны. Закрыть доступ можно внизу раздела «Моя команда».',
  provider_sees_instead:
    'План составили здесь: {to}. Там смогут видеть ваши записи. Больше их не увидит {from}.',
  provide_access: 'Возможно, клиника ещё не открыла вам этот план. Обратитесь туда за помощью.',
} satisfies Partial<Record<keyof typeof english, string>>;
