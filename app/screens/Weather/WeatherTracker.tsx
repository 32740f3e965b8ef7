import { observer } from 'mobx-react';
import { Component, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { Card } from '@/components/look/Card';
import { EntryFactors } from '@/components/checkIn/EntryFactors';
import { EntryNotes } from '@/components/checkIn/EntryNotes';
import { EntryTime } from '@/components/checkIn/EntryTime';
import { StepFrame } from '@/components/checkIn/StepFrame';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import { Hint } from '@/components/lists/Hint';
import { NumberField } from '@/components/fields/NumberField';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { parseTime } from '@/domain/basics/dates';
import { moonCategoryId, weatherCategoryId } from '@/domain/catalogues/factors/weatherFactors';
import type { Id } from '@/domain/records/records';
import {
  cityName,
  readingLimits,
  readingText,
  translateWeatherNotes,
  type ReadingField,
} from '@/domain/catalogues/weatherReadings';
import { clockText } from '@/i18n/clock';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { displayUnit } from '@/i18n/units';
import GlobalStore from '@/store/GlobalStore';
import { CitySheet } from './CitySheet';
import { WeatherStep } from './WeatherStep';

const info: InfoOptions = { topic: 'weather', setting: 'info_pop_checkin_weather', isDelayed: true };

/** The check-in screen for the weather. */
class WeatherTracker extends Component<TrackerStepProps> {
  step = new WeatherStep(this.props.route.params);

  componentDidMount() {
    void this.step.open();
  }

  componentWillUnmount() {
    this.step.close();
  }

  render() {
    const { step } = this;
    return (
      <StepFrame step={step} info={info}>
        {GlobalStore.lbl_weather && (
          <Hint
            text={translations.weather_impacts}
            onClose={() => void GlobalStore.updateEnableModule('lbl_weather', false)}
          />
        )}
        <CityAndTime step={step} />
        <SuggestedWeather step={step} />
        <LookUpFailure step={step} />
        <ReadingInputs step={step} />
        <FactorGroup step={step} id={weatherCategoryId} title={translations.weather_what_with} />
        <FactorGroup step={step} id={moonCategoryId} title={translations.weather_moon} />
        <Card padded>
          <EntryNotes
            value={translateWeatherNotes(step.weather.notes)}
            placeholder={translations.weather_notes}
            onChange={(notes) => step.change(0, { notes })}
          />
        </Card>
      </StepFrame>
    );
  }
}
export default observer(WeatherTracker);

interface StepProps {
  step: WeatherStep;
}

const CityAndTime = observer(({ step }: StepProps) => {
  const [isOpen, setOpen] = useState(false);
  const { start_date } = step.weather;
  const location = cityName(step.weather.location);
  const hint = step.needsCity ? translations.weather_fill : undefined;
  const state = step.isLoading ? translations.weather_looking : hint;
  return (
    <Card>
      <Row
        icon="place"
        name={location || translations.select_city}
        state={state}
        label={[translations.select_city, location, state].filter(Boolean).join(', ')}
        onPress={() => setOpen(true)}
      />
      <EntryTime
        start={start_date}
        title={translations.weather_time}
        onChange={(time) => void step.setTime(parseTime(time))}
      />
      <CitySheet step={step} visible={isOpen} onClose={() => setOpen(false)} />
    </Card>
  );
});

/** Shows the looked-up weather, with a button that enters it. */
const SuggestedWeather = observer(({ step }: StepProps) => {
  const { suggestedEntry } = step;
  if (!suggestedEntry) return null;
  const isCelsius = GlobalStore.readsCelsius();
  return (
    <Card padded>
      <AppText type="body">
        {step.step.rowText([suggestedEntry], { clock: clockText, day: dateText, isCelsius })}
      </AppText>
      <Button kind="quiet" text={translations.weather_fill} onPress={() => step.acceptSuggestion()} />
    </Card>
  );
});

const LookUpFailure = observer(({ step }: StepProps) =>
  step.hasFailed ? (
    <Card padded>
      <AppText type="body" role="status">
        {translations.weather_failed}
      </AppText>
      <Button
        kind="quiet"
        text={translations.retry}
        busy={step.isLoading}
        onPress={() => void step.lookUpToday()}
      />
    </Card>
  ) : null,
);

const ReadingInputs = observer(({ step }: StepProps) => {
  const styles = useStyles();
  return (
    <Card padded>
      <View style={styles.fields}>
        <ReadingInput
          step={step}
          field="temperature"
          label={translations.temperature}
          unit={GlobalStore.readsCelsius() ? '°C' : '°F'}
        />
        <ReadingInput step={step} field="humidity" label={translations.factor_humidity} unit="%" />
        <ReadingInput
          step={step}
          field="barometric"
          label={translations.weather_pressure}
          unit={displayUnit('inHg')}
        />
        <ReadingInput step={step} field="pollen" label={translations.weather_pollen} unit="/m³" />
        <ReadingInput step={step} field="airQuality" label={translations.weather_air_quality} unit="AQI" />
      </View>
    </Card>
  );
});

interface ReadingInputProps extends StepProps {
  field: ReadingField;
  label: string;
  unit: string;
}

/** Fields with longer units get a whole line, such as "дюймов рт. ст." */
const maxUnitLength = 5;

const ReadingInput = observer(({ step, field, label, unit }: ReadingInputProps) => {
  const styles = useStyles();
  return (
    <View style={[styles.field, unit.length > maxUnitLength && styles.whole]}>
      <NumberField
        label={label}
        unit={unit}
        value={readingText(field, step.weather[field], GlobalStore.readsCelsius())}
        onChange={(number) => step.enterReading(field, number)}
        limits={readingLimits[field]}
      />
    </View>
  );
});

const FactorGroup = observer(({ step, id, title }: StepProps & { id: Id; title: string }) => (
  <Card padded>
    <EntryFactors step={step} groupId={id} title={title} canHide />
  </Card>
));

const useStyles = themedStyles(({ space }) => ({
  fields: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: space.m },
  field: { flexGrow: 1, flexBasis: 110 },
  whole: { flexBasis: '100%' },
}));
