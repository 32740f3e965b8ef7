import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { MedicationPicture } from '@/components/pictures/MedicationPicture';
import type { ItemDraft } from '@/components/planItem/ItemDraft';
import { ItemTile } from '@/components/pictures/ItemTile';
import { Press } from '@/components/buttons/Press';
import { Row } from '@/components/lists/Row';
import { Sheet, useOpening } from '@/components/sheets/Sheet';
import { AppText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles } from '@/components/look/theme';
import { colors, getColorIndex, type ColorTableRow } from '@/domain/basics/sharedConstants';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { type TextKey } from '@/i18n/translations';
import { haptics } from '@/platform/haptics';

const colorText = ({ name }: ColorTableRow): string => translations[`pill_${name}` as TextKey];
const formText = (form: number): string => translations[`pill_form_${form}` as TextKey];

/** The shape and color of a medication, by which the user recognizes it. */
export const AppearanceRow = observer(({ draft }: { draft: ItemDraft }) => {
  const [isOpen, setOpen] = useState(false);
  const { item } = draft;
  const color = getColorIndex(item.dose_color);
  const form = Number(item.dose_form) || 0;
  return (
    <>
      <Row
        tile={<ItemTile kind="medication" item={item} />}
        name={translations.color_and_form}
        state={joinWithCommas([form > 0 && formText(form), colorText(colors[color])])}
        onPress={() => setOpen(true)}
      />
      <AppearanceSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        color={color}
        form={form}
        onChange={(dose_color, dose_form) => {
          setOpen(false);
          draft.change({ dose_color, dose_form });
        }}
      />
    </>
  );
});

interface AppearanceSheetProps {
  visible: boolean;
  onClose: () => void;
  /** The index in `colors`. */
  color: number;
  /** The code of the shape; 0 if unknown. */
  form: number;
  onChange: (colorCode: string, form: number) => void;
}

function AppearanceSheet({ visible, onClose, onChange, ...initial }: AppearanceSheetProps) {
  const styles = useStyles();
  const [color, setColor] = useState(initial.color);
  const [form, setForm] = useState(initial.form);
  useOpening(visible, () => {
    setColor(initial.color);
    setForm(initial.form);
  });
  const { colorcode, icon } = colors[color];
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={translations.color_and_form}
      action={<Button text={translations.done} onPress={() => onChange(colorcode, form)} />}
    >
      <View role="radiogroup" aria-label={translations.pill_color} style={styles.grid}>
        {colors.map((tableRow, place) => (
          <Choice
            key={tableRow.name}
            label={colorText(tableRow)}
            isChosen={place === color}
            onPress={() => setColor(place)}
          >
            <View
              style={[styles.color, keepsColorsInHighContrast, { backgroundColor: tableRow.colorcode }]}
            />
          </Choice>
        ))}
      </View>
      <View role="radiogroup" aria-label={translations.pill_form} style={styles.grid}>
        {icon.map(({ path }) => (
          <Choice key={path} label={formText(path)} isChosen={path === form} onPress={() => setForm(path)}>
            <MedicationPicture form={path} color={colorcode} size={32} />
          </Choice>
        ))}
      </View>
    </Sheet>
  );
}

interface ChoiceProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
  children: React.ReactNode;
}

function Choice({ label, isChosen, onPress, children }: ChoiceProps) {
  const styles = useStyles();
  return (
    <Press
      role="radio"
      aria-label={label}
      aria-checked={isChosen}
      onPress={() => {
        haptics.tap();
        onPress();
      }}
      style={[styles.choice, isChosen && styles.chosen]}
    >
      {children}
      <AppText type="caption" color={isChosen ? 'strong' : 'label'} style={styles.label}>
        {label}
      </AppText>
    </Press>
  );
}

const useStyles = themedStyles(({ colors: palette, radius, size, space }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.s, paddingBottom: space.l },
  choice: {
    width: '25%',
    minHeight: size.touch,
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.s,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.tile,
  },
  chosen: { borderColor: palette.accent },
  color: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: 'rgba(100, 113, 133, 0.25)',
  },
  label: { textAlign: 'center' },
}));
