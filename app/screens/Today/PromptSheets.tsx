import { observer } from 'mobx-react';
import { Button } from '@/components/Button';
import { AppUpdateModal, UpdateModal } from '@/components/notices';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
import translations from '@/i18n/translations';
import type { Prompts } from './Prompts';

export const PromptSheets = observer(({ prompts }: { prompts: Prompts }) => (
  <>
    <UpdateModal visible={prompts.open === 'updated'} onSuccess={prompts.showNews} onCancel={prompts.close} />
    <AppUpdateModal
      visible={prompts.open === 'newVersion'}
      appVersion={prompts.version}
      forcedUpgrade={prompts.isForced}
      onUpgrade={prompts.update}
      onSuccess={prompts.showNews}
      onCancel={prompts.close}
    />
    <Sheet
      visible={prompts.open === 'rating'}
      onClose={prompts.close}
      closesBy="nothing"
      title={`♥️ ${translations.rate_me_title}`}
      action={
        <>
          <Button text={translations.rate_me_btn_2} onPress={prompts.rate} />
          <Button kind="quiet" text={translations.not_now} onPress={prompts.decline} />
        </>
      }
    >
      <AppText type="body" style={{ textAlign: 'center' }}>
        {translations.rate_me_message}
      </AppText>
    </Sheet>
  </>
));
