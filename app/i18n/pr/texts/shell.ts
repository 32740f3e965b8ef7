import { flavourConstants } from '@/config/flavourConstants';
import type english from '@/i18n/en/texts/shell';

const { APP_NAME } = flavourConstants;

export default {
  // The tabs
  careplantab: 'Plano',
  checkintab: 'Balanço',
  reports: 'Relatórios',
  // The lock
  tovalunelocked: `${APP_NAME} bloqueado`,
  unlockwith: `Desbloqueie com {method} para abrir o ${APP_NAME}`,
  unlock_use: 'Usar {method}',
  logout: 'Sair',
  authentication_required: 'Confirme que é você',
  scan_your_face: 'Olhe para a câmera, por favor',
  scan_your_finger: 'Coloque o dedo no leitor, por favor',
  fitbit_connected: 'Fitbit conectado',
  unlock: 'Desbloquear',
  unlock_unavailable:
    'Seu aparelho não consegue confirmar que é você. Configure o bloqueio de tela dele e tente de novo, ou saia da conta: o que você escreveu fica guardado para você.',
  // When the app can’t show what it should
  other_window: 'Seu diário está aberto em outra janela',
  other_window_message: 'Tudo o que você escreveu está seguro lá. Só uma janela pode escrever de cada vez.',
  use_it_here: 'Usar aqui',
  start_failed: 'Seu diário não abriu',
  start_failed_message: 'Nada se perdeu. Tente de novo, por favor.',
  screen_failed: 'Algo travou aqui',
  screen_failed_message: 'O que você salvou está seguro. Tente de novo ou volte.',
  not_accepted: 'Sua conta não aceitou isto: {names}. Veja se ainda está como você queria.',
  not_accepted_change: 'uma mudança que você fez',
  not_saved: 'Não foi salvo',
  lost_with_plan: '{name}: o plano foi apagado em outro telefone.',
  lost_with_plan_all: 'O plano destes itens foi apagado em outro telefone:',
  and_more: 'e mais {count} | e mais {count}',
  stored_newer:
    'Parte do seu diário neste telefone vem de uma versão mais nova do aplicativo. Ela fica guardada até você atualizar o aplicativo.',
  stored_damaged:
    'Não foi possível ler uma parte do seu diário neste telefone, e ela foi separada. O que já tinha sido enviado vai voltar. Veja se os seus últimos registros estão lá.',
  phone_full: 'Não há espaço para guardar isso neste telefone. Libere espaço para que nada se perca.',
  // Syncing
  syncing: 'Preparando seus dados …',
  problem_syncing: 'Está demorando? Pule esta parte',
  keep_open_title: `Abra o app ${APP_NAME}`,
  keep_open_body: `Deixe o ${APP_NAME} aberto para que seus dados estejam sempre atualizados, seguros e com cópia. Toque aqui.`,
  temporary_login_issue: 'Problema passageiro ao entrar',
  temporary_login_issue_message:
    'Não conseguimos abrir sua conta. Sabemos que isso incomoda e já estamos cuidando disso. Toque em “Tentar de novo”, ou em “OK” para voltar à tela de entrada.',
  // Sharing, and plans that come from a care provider
  message_share_app: 'Eu uso este app para cuidar da minha saúde. É gratuito, dê uma olhada: {link}',
  change_provider: 'Quer mudar de prestador, de {from} para {to}?',
  provider_allow: 'Deixar {provider} ver seu diário?',
  provider_sees: 'Este plano vem de {provider}, que poderá acompanhar o que você registra.',
  provider_follows: 'Pode acompanhar o que você registra, com sua permissão. Toque para retirá-la.',
  provider_still_follows:
    '{name} também deu a você um plano e ainda pode acompanhar o que você registra. Você pode encerrar isso no fim da sua rede de apoio.',
  provider_sees_instead:
    'Este plano vem de {to}, que poderá acompanhar o que você registra. {from} não poderá mais.',
  provide_access:
    'Talvez este prestador ainda não tenha liberado o plano para você. Fale com ele para ter ajuda.',
} satisfies Partial<Record<keyof typeof english, string>>;
