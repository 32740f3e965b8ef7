import { GlassButton } from '@/components/buttons/GlassButton';
import { Section } from '@/components/lists/Section';
import { QuoteBackground } from '@/components/pictures/QuoteBackground';

/** Buttons that stand on a picture. */
export const GlassButtonSamples = () => (
  <>
    <Section title="On a picture" />
    <QuoteBackground
      id={1}
      style={{
        height: 150,
        flexDirection: 'row',
        alignItems: 'flex-end',
        gap: 8,
        padding: 12,
        borderRadius: 16,
      }}
    >
      <GlassButton icon="share" label="Share it" onPress={() => undefined} />
      <GlassButton icon="list" text="Mornings" label="Mornings. Categories" onPress={() => undefined} />
    </QuoteBackground>
  </>
);
