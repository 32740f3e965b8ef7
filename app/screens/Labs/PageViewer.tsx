/*
 * Fills the screen with the page at the index that the parent passes in. Moving and closing go
 * back through `onOpen`, so the parent alone decides which page is open. Only the zoom step and
 * the picture's proportions are kept here. The picture's size follows from these two and the
 * screen's width, and is worked out anew on each render.
 */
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
  /**
   * The pictures as StoredPhoto takes them. Their order is the order of the previous and next
   * buttons.
   */
  pages: readonly string[];
  /** The index of the open page, or null if none is open. */
  openPage: number | null;
  /**
   * Gets the index to show, counted from 0, or null to close the viewer.
   */
  onOpen: (place: number | null) => void;
  nameOf: (place: number) => string;
}

/** Widths of the page, relative to the screen's. */
const zoomLevels = [1, 2, 3.5];

/** Shows one page of a report on the whole screen. Zoomed pages can be scrolled. */
export function PageViewer({ pages, openPage, onOpen, nameOf }: PageViewerProps) {
  const styles = useStyles();
  const edges = useInsets();
  const screen = useWindowDimensions();
  const isInFront = use(IsScreenShown);
  // An index into `zoomLevels`, not a factor. The minus and plus buttons are disabled at the ends,
  // so it stays between 0 and 2. It is kept when the user moves to another page.
  const [zoom, setZoom] = useState(0);
  // Width divided by height. Until the photo reports its own ratio, an upright page is assumed:
  // 400 wide gives about 566 high.
  const [ratio, setRatio] = useState(1 / Math.SQRT2);
  const page = openPage === null ? undefined : pages[openPage];
  // An index past the end of a shortened list gives no page, so nothing is drawn. This return must
  // stay below the hooks, which have to run in the same order on each render.
  if (openPage === null || page === undefined) return null;
  // On a screen that is 400 wide, the three steps give 400, 800 and 1400.
  const width = screen.width * zoomLevels[zoom];
  const close = () => {
    // ReportPages keeps this component mounted while no page is open, so without this the next
    // page would open enlarged.
    setZoom(0);
    onOpen(null);
  };
  const name = nameOf(openPage);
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
              hasPrevious={openPage > 0}
              hasNext={openPage < pages.length - 1}
              onMove={(by) => onOpen(openPage + by)}
            >
              <AppText type="strongText" style={styles.name}>
                {name}
              </AppText>
            </PreviousNext>
          </View>
          <IconButton
            icon="minus"
            label={translations.report_smaller}
            disabled={zoom === 0}
            onPress={() => setZoom(zoom - 1)}
          />
          <IconButton
            icon="plus"
            label={translations.report_larger}
            disabled={zoom === zoomLevels.length - 1}
            onPress={() => setZoom(zoom + 1)}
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

/**
 * `middle` grows to the height of the scroll view, so a short page is centred while a tall one can
 * still be scrolled.
 */
const useStyles = themedStyles(({ colors, space }) => ({
  whole: { flex: 1, backgroundColor: colors.ground },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs, padding: space.s },
  // Wraps to a line of its own if the browser is zoomed to 200%.
  between: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
  fills: { flex: 1 },
  name: { flex: 1, textAlign: 'center' },
  middle: { flexGrow: 1, justifyContent: 'center' },
}));
