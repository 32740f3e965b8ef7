import { use, useState } from 'react';
import { ScrollView, View, useWindowDimensions } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { PreviousNext } from '@/components/buttons/PreviousNext';
import { IsScreenShown } from '@/components/look/IsScreenShown';
import { useInsets } from '@/components/look/useInsets';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { StoredPhoto } from '@/components/pictures/StoredPhoto';
import { Layer } from '@/components/sheets/Layer';
import translations from '@/i18n/translations';

interface PageViewerProps {
  pages: readonly string[];
  /** The place of the page that is shown; null while none is. */
  opened: number | null;
  onOpen: (place: number | null) => void;
  nameOf: (place: number) => string;
}

/** As wide as the screen, and wide enough for small print. */
const sizes = [1, 2, 3.5];

/** One page as large as the screen, or larger: then it moves under the finger. */
export function PageViewer({ pages, opened, onOpen, nameOf }: PageViewerProps) {
  const styles = useStyles();
  const edges = useInsets();
  const screen = useWindowDimensions();
  const isInFront = use(IsScreenShown);
  const [size, setSize] = useState(0);
  const [ratio, setRatio] = useState(1 / Math.SQRT2);
  const page = opened === null ? undefined : pages[opened];
  if (opened === null || page === undefined) return null;
  const width = screen.width * sizes[size];
  const close = () => {
    setSize(0);
    onOpen(null);
  };
  const name = nameOf(opened);
  return (
    <Layer visible={isInFront} onBack={close} aria-label={name}>
      <View style={[styles.whole, { paddingTop: edges.top, paddingBottom: edges.bottom }]}>
        <View style={styles.head}>
          <IconButton icon="close" label={translations.close} onPress={close} />
          <View style={styles.between}>
            <PreviousNext
              previousLabel={translations.report_page_before}
              nextLabel={translations.report_page_after}
              period={name}
              hasPrevious={opened > 0}
              hasNext={opened < pages.length - 1}
              onMove={(by) => onOpen(opened + by)}
            >
              <AppText type="strongText" style={styles.name}>
                {name}
              </AppText>
            </PreviousNext>
          </View>
          <IconButton
            icon="minus"
            label={translations.report_smaller}
            disabled={size === 0}
            onPress={() => setSize(size - 1)}
          />
          <IconButton
            icon="plus"
            label={translations.report_larger}
            disabled={size === sizes.length - 1}
            onPress={() => setSize(size + 1)}
          />
        </View>
        <ScrollView key={page} style={styles.fills} contentContainerStyle={styles.middle}>
          <ScrollView horizontal>
            <StoredPhoto
              picture={page}
              label={name}
              onRatio={setRatio}
              style={{ width, height: width / ratio }}
            />
          </ScrollView>
        </ScrollView>
      </View>
    </Layer>
  );
}

const useStyles = themedStyles(({ colors, space }) => ({
  whole: { flex: 1, backgroundColor: colors.ground },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs, padding: space.s },
  // On a page that is enlarged twofold it has a line of its own.
  between: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
  fills: { flex: 1 },
  name: { flex: 1, textAlign: 'center' },
  middle: { flexGrow: 1, justifyContent: 'center' },
}));
