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

const translated = languages.filter(
  ({ code, load, isUnfinished }) => code === 'en' || (load && !isUnfinished),
);

function choose(code: LanguageCode): void {
  translations.setLanguage(code);
  void GlobalStore.updateEnableModule('user_lang', code);
  // A browser fetches a language's texts when it is first chosen.
  loadLanguage(code).catch(() => showToast(translations.language_waits, { kind: 'info' }));
}

/** What the present language calls it, where that is another word. */
function inOwnWords(code: LanguageCode, name: string): string | undefined {
  const word = translations[`language_${code}`];
  return sameName(word, name) ? undefined : word;
}

/** The languages in their own words: whoever has landed in a foreign one finds back. */
export const LanguageSheet = observer(function LanguageSheet({ visible, onClose }: LanguageSheetProps) {
  const present = chosenLanguage();
  return (
    <Sheet visible={visible} onClose={onClose} title={translations.language} flush>
      <View role="radiogroup" aria-label={translations.language}>
        {translated.map(({ code, name }) => (
          <Row
            key={code}
            name={name}
            state={inOwnWords(code, name)}
            choice={code === present}
            onPress={() => {
              choose(code);
              onClose();
            }}
          />
        ))}
      </View>
    </Sheet>
  );
});
