import { observer } from 'mobx-react';
import { Platform, View } from 'react-native';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { SkeletonRows } from '@/components/look/Skeleton';
import { AppText } from '@/components/look/texts';
import { useLazyTexts } from '@/components/look/useLazyTexts';
import { LoadingFailed } from '@/components/pages/LoadingFailed';
import { Screen } from '@/components/pages/Screen';
import { legalTexts, type LegalTexts } from '@/i18n/legal';
import translations, { type TextKey } from '@/i18n/translations';

/** The terms of service or the privacy policy. Also open to signed-out users. */
export const LegalPage = observer(({ title, page }: { title: TextKey; page: keyof LegalTexts }) => {
  const { texts, hasFailed, retry } = useLazyTexts(legalTexts);
  const sections = texts?.()[page];
  return (
    <Screen back title={translations[title]}>
      {!sections && (hasFailed ? <LoadingFailed onRetry={retry} /> : <SkeletonRows count={5} />)}
      {sections?.map(({ heading, paragraphs }) => (
        <LegalSection
          key={heading ?? ''}
          heading={heading === title ? undefined : heading}
          paragraphs={paragraphs}
        />
      ))}
    </Screen>
  );
});

const LegalSection = observer((props: { heading?: TextKey; paragraphs: readonly string[] }) => (
  // Focusable, because the page has no controls: the Tab key scrolls from section to section. TalkBack would read each
  // section as one button.
  <View tabIndex={Platform.OS === 'web' ? 0 : undefined} style={{ gap: 10 }}>
    {props.heading && <Section title={translations[props.heading]} />}
    <Card padded>
      {props.paragraphs.map((paragraph) => (
        <AppText key={paragraph} type="body" selectable>
          {paragraph}
        </AppText>
      ))}
    </Card>
  </View>
));
