import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { showToast } from '@/components/sheets/Toast';
import { sameName } from '@/domain/basics/same';
import { languages, type LanguageCode } from '@/i18n/languages';
import translations, { chosenLanguage, loadLanguage } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

interface LanguageSheetProps {
  visible: boolean;
  onClose: () => void;
}

const offeredLanguages = languages.filter(
  ({ code, load, isUnfinished }) => code === 'en' || (load && !isUnfinished),
);

/**
 * Switches the app to a language, on all of the user's phones. Browsers then fetch its texts, and tell the
 * user if that fails.
 */
function chooseLanguage(code: LanguageCode): void {
  translations.setLanguage(code);
  void GlobalStore.updateEnableModule('user_lang', code);
  // Browsers fetch the texts of a language when it is first chosen.
  loadLanguage(code).catch(() => showToast(translations.language_waits, { kind: 'info' }));
}

/** Returns the language's name in the current language, if it differs. */
function translatedName(code: LanguageCode, name: string): string | undefined {
  const word = translations[`language_${code}`];
  return sameName(word, name) ? undefined : word;
}

/** The sheet to choose the language. Each has its own name, so that users find theirs in any language. */
export const LanguageSheet = observer(function LanguageSheet({ visible, onClose }: LanguageSheetProps) {
  const currentCode = chosenLanguage();
  return (
    <Sheet visible={visible} onClose={onClose} title={translations.language} flush>
      <View role="radiogroup" aria-label={translations.language}>
        {offeredLanguages.map(({ code, name }) => (
          <Row
            key={code}
            name={name}
            state={translatedName(code, name)}
            choice={code === currentCode}
            onPress={() => {
              chooseLanguage(code);
              onClose();
            }}
          />
        ))}
      </View>
    </Sheet>
  );
});
