import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { DiaryPhoto } from '@/components/pictures/DiaryPhoto';
import { HtmlText } from '@/components/fields/HtmlText';
import { Question } from '@/components/sheets/Question';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { AppText, FigureText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { dayOf } from '@/domain/basics/dates';
import { deleteQuestion } from '@/domain/changes/historyChanges';
import { getDetails } from '@/domain/logHistory/getDetails';
import type { HistoryItem } from '@/domain/logHistory/types';
import { containsHtml, linesToHtml } from '@/domain/basics/richText';
import { capitalize, weekdayDateText } from '@/i18n/dates';
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { entryName, entryTimeText, toneColors } from './entryTexts';
import type { OpenEntry } from './OpenEntry';

/** The sheet of the entry that the user has tapped, and the questions before it is edited or deleted. */
export const EntrySheets = observer(({ entry }: { entry: OpenEntry }) => {
  const styles = useStyles();
  const { item, isOpen, canEdit, openQuestion } = entry;
  if (!item) return null;
  return (
    <>
      <Sheet
        visible={isOpen}
        onClose={entry.close}
        title={entryName(item)}
        action={canEdit && <Button text={translations.editlog} onPress={entry.handleEditPress} />}
      >
        <EntryContent item={item} planName={entry.planName} />
        <View style={styles.more}>
          {item.nutrients && (
            <Row icon="pulse" name={translations.nutrition_summary} onPress={entry.showNutrients} />
          )}
          <Row icon="history" name={translations.show_past_logs} onPress={entry.showSimilarEntries} />
          {entry.chart !== null && (
            <Row icon="chart" name={translations.show_chart} onPress={entry.showChart} />
          )}
          {entry.isOwn && (
            <Row
              icon="trash"
              color="danger"
              name={translations.deletelog}
              onPress={entry.handleDeletePress}
            />
          )}
        </View>
      </Sheet>
      <Question
        visible={openQuestion === 'edit'}
        title={translations.Pending_CheckIn}
        text={translations.incomplete_check_in}
        no={translations.cancel}
        yes={translations.editlog}
        onYes={entry.openForEditing}
        onClose={() => entry.setQuestion(null)}
      />
      <Question
        isDanger
        visible={openQuestion === 'delete'}
        title={deleteQuestion(item)}
        no={translations.cancel}
        yes={translations.delete}
        onYes={() => void entry.delete()}
        onClose={() => entry.setQuestion(null)}
      />
    </>
  );
});

function EntryContent({ item, planName }: { item: HistoryItem; planName?: string }) {
  const styles = useStyles();
  const { kind, value, tone, notes, richNotes, picture, caption, time } = item;
  return (
    <View style={styles.words}>
      <AppText type="note" style={styles.middle}>
        {[capitalize(joinWithCommas([weekdayDateText(dayOf(time)), entryTimeText(item)])), planName]
          .filter(Boolean)
          .join(' · ')}
      </AppText>
      {value && (
        <FigureText color={tone && toneColors[tone]} style={styles.middle}>
          {value}
        </FigureText>
      )}
      {getDetails(item).map((detail) => (
        <View key={detail.text} style={styles.detail}>
          <AppText style={[styles.text, !detail.value && styles.middle]}>{detail.text}</AppText>
          {detail.value && <AppText type="strongText">{detail.value}</AppText>}
        </View>
      ))}
      {richNotes ? (
        <HtmlText html={containsHtml(richNotes) ? richNotes : linesToHtml(richNotes)} />
      ) : (
        notes && <AppText type="body">{notes}</AppText>
      )}
      {kind === 'notes' && picture && <DiaryPhoto picture={picture} />}
      {caption && <AppText type="note">{caption}</AppText>}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  // Rows have their own padding.
  more: { marginHorizontal: -space.l, overflow: 'hidden' },
  words: { gap: space.s },
  middle: { textAlign: 'center' },
  detail: { flexDirection: 'row', gap: space.m },
  text: { flex: 1, minWidth: 0 },
}));
