import { observer } from 'mobx-react';
import { AppUpdateModal, UpdateModal } from '@/components/sheets/notices';
import { Question } from '@/components/sheets/Question';
import translations from '@/i18n/translations';
import type { AppPrompts } from './AppPrompts';

export const AppPromptSheets = observer(({ prompts }: { prompts: AppPrompts }) => (
  <>
    <UpdateModal
      visible={prompts.shownPrompt === 'updated'}
      onSuccess={prompts.openNews}
      onCancel={prompts.close}
    />
    <AppUpdateModal
      visible={prompts.shownPrompt === 'newVersion'}
      appVersion={prompts.version}
      forcedUpgrade={prompts.isForced}
      onUpgrade={prompts.openAppStore}
      onSuccess={prompts.openNews}
      onCancel={prompts.close}
    />
    <Question
      mustAnswer
      visible={prompts.shownPrompt === 'rating'}
      title={`♥️ ${translations.rate_me_title}`}
      text={translations.rate_me_message}
      yes={translations.rate_me_btn_2}
      no={translations.not_now}
      onYes={prompts.acceptRating}
      onNo={prompts.declineRating}
      onClose={prompts.close}
    />
  </>
));
