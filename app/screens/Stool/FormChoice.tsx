import { View } from 'react-native';
import { Chip } from '@/components/buttons/Chip';
import { minWidthForWeekdays, useIsNarrow } from '@/components/look/Flanked';
import { Press } from '@/components/buttons/Press';
import { AppText, HeaderText } from '@/components/look/texts';
import { keepsColorsInHighContrast, themedStyles, useTheme } from '@/components/look/theme';
import { trackerColors } from '@/config/palette';
import { noMovement, stoolTypeName } from '@/domain/logKinds/stool';
import translations, { textsInFamily } from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import { StoolPicture } from '@/components/pictures/StoolPicture';

interface FormChoiceProps {
  /** The heading. Another screen uses "Stool". */
  title?: string;
  /** The stored `s_type`: 2 to 8 for the seven types, 1 for no movement, 0 if none is chosen. */
  value: number;
  color: string;
  onPress: (value: number) => void;
}

/** The stored values of the seven types. */
const forms = [2, 3, 4, 5, 6, 7, 8];

/** "Smooth and soft" */
const formDescription = (form: number): string => textsInFamily('stool_type_label_')[form - 2];

/** Chooses one of the seven stool types, or "No movement". */
export function FormChoice({ title = translations.stool_shape, value, color, onPress }: FormChoiceProps) {
  const styles = useStyles();
  const { colors } = useTheme();
  const isNarrow = useIsNarrow();
  const isInTwoRows = useIsNarrow(minWidthForWeekdays);
  return (
    <View>
      <View style={[styles.head, isNarrow && styles.wrapped]}>
        <HeaderText>{title}</HeaderText>
        <AppText
          type="note"
          numberOfLines={isNarrow ? 4 : 2}
          aria-live="polite"
          style={[styles.description, isNarrow && styles.below]}
        >
          {value > noMovement ? `${stoolTypeName(value)} · ${formDescription(value)}` : ''}
        </AppText>
      </View>
      <View role="radiogroup" aria-label={title}>
        <View style={[styles.forms, isInTwoRows && styles.wrapped]}>
          {forms.map((form) => {
            const isChosen = value === form;
            return (
              <Press
                key={form}
                role="radio"
                aria-checked={isChosen}
                aria-label={`${stoolTypeName(form)}, ${formDescription(form)}`}
                onPress={() => {
                  haptics.tap();
                  onPress(form);
                }}
                style={[styles.target, isInTwoRows && styles.quarter]}
              >
                <View style={[styles.tile, keepsColorsInHighContrast, isChosen && styles.chosen]}>
                  <StoolPicture
                    form={form - 1}
                    size={32}
                    color={isChosen ? colors.white : color}
                    ground={isChosen ? trackerColors.stool : colors.tint}
                    edge={isChosen ? colors.white : colors.placeholder}
                  />
                </View>
                <AppText type="caption" color={isChosen ? 'strong' : 'label'}>
                  {form - 1}
                </AppText>
              </Press>
            );
          })}
        </View>
        <View style={styles.none}>
          <Chip
            role="radio"
            label={stoolTypeName(noMovement)}
            selected={value === noMovement}
            onPress={() => onPress(noMovement)}
          />
        </View>
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  head: {
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
  },
  description: { flex: 1, textAlign: 'right' },
  below: { flexBasis: '100%', textAlign: 'left', paddingBottom: space.s },
  wrapped: { flexWrap: 'wrap' },
  // Without gaps, seven buttons of 44 points fit on most phones.
  forms: { flexDirection: 'row', paddingHorizontal: space.s },
  target: { flex: 1, minHeight: 66, alignItems: 'center', gap: 2, borderRadius: 12 },
  quarter: { flexGrow: 0, flexBasis: '25%' },
  tile: {
    alignSelf: 'stretch',
    height: 46,
    marginHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.tint,
  },
  chosen: { backgroundColor: trackerColors.stool },
  none: { alignItems: 'flex-start', paddingHorizontal: space.l },
}));
