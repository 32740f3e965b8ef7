/*
 * Shows the pages of a draft as small pictures, with buttons below to add more and a hint if that
 * went wrong. The draft owns the pages and the progress of adding them, while the component keeps
 * only the index of the page that is open in the viewer. The list and the viewer get the same
 * array and the same names, so an edit of the draft reaches both in one render.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Button, ButtonRow, IconButton } from '@/components/buttons/Button';
import { Press } from '@/components/buttons/Press';
import { Hint } from '@/components/lists/Hint';
import { themedStyles } from '@/components/look/theme';
import { StoredPhoto } from '@/components/pictures/StoredPhoto';
import translations, { fill } from '@/i18n/translations';
import { openAppSettings } from '@/platform/openAddress';
import { PageViewer } from './PageViewer';
import type { ReportDraft } from './ReportDraft';

/** The pages of a report, with buttons to open, remove and add them. */
export const ReportPages = observer(({ draft }: { draft: ReportDraft }) => {
  const styles = useStyles();
  // Null while the viewer is closed. PageViewer sets it through `onOpen`, both to move and to
  // close.
  const [openPage, setOpenPage] = useState<number | null>(null);
  // While photos are being prepared, the camera button is disabled and the library button is busy.
  // `addPages` returns at once in that time too.
  const { pages, photoProblem: problem, isPreparing } = draft;
  // Places count from 0 and the shown numbers from 1: with three pages, place 0 becomes page 1 of
  // a count of 3.
  const nameOf = (place: number) => fill(translations.report_page, { page: place + 1, count: pages.length });
  return (
    <View style={styles.whole}>
      {pages.length > 0 && (
        <View style={styles.pages}>
          {pages.map((page, place) => (
            <View key={page} style={styles.page}>
              <Press aria-label={nameOf(place)} onPress={() => setOpenPage(place)} style={styles.press}>
                <StoredPhoto picture={page} style={styles.picture} />
              </Press>
              <View style={styles.remove}>
                <IconButton
                  icon="close"
                  label={`${translations.remove_picture}: ${nameOf(place)}`}
                  onPress={() => draft.removePage(page)}
                />
              </View>
            </View>
          ))}
        </View>
      )}
      <ButtonRow>
        <Button
          kind="quiet"
          icon="camera"
          text={translations.take_photo}
          disabled={isPreparing}
          onPress={() => draft.addPages('camera')}
          style={styles.way}
        />
        <Button
          kind="quiet"
          icon="image"
          text={translations.report_upload_document}
          busy={isPreparing}
          onPress={() => draft.addPages('library')}
          style={styles.way}
        />
      </ButtonRow>
      {problem && (
        <Hint
          tone="attention"
          text={`${problem.title}. ${problem.text}`}
          action={
            problem.isForbidden
              ? { text: translations.enable, onPress: () => void openAppSettings() }
              : undefined
          }
        />
      )}
      <PageViewer pages={pages} openPage={openPage} onOpen={setOpenPage} nameOf={nameOf} />
    </View>
  );
});

/**
 * `remove` lies over the picture's corner. Its button is a sibling of the pressable picture, not
 * inside it, so removing a page doesn't open it as well. `press` hides what overflows, which
 * rounds the picture's corners.
 */
const useStyles = themedStyles(({ colors, radius, space }) => ({
  whole: { gap: space.cards },
  pages: { flexDirection: 'row', flexWrap: 'wrap', gap: space.cards },
  page: { width: 112, height: 150 },
  press: {
    flex: 1,
    borderRadius: radius.field,
    overflow: 'hidden',
    backgroundColor: colors.card,
    boxShadow: colors.shadow,
  },
  picture: { width: '100%', height: '100%' },
  remove: { position: 'absolute', top: 0, right: 0 },
  way: { flex: 1 },
}));
