/*
 * Offers the step's cities in a sheet with a type-ahead field, and passes the picked city or the
 * submitted name to the step, which looks up the weather.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Sheet, useOpening } from '@/components/sheets/Sheet';
import { Typeahead } from '@/components/choices/Typeahead';
import type { City } from '@/domain/catalogues/cities';
import translations from '@/i18n/translations';
import type { WeatherStep } from './WeatherStep';

interface CitySheetProps {
  step: WeatherStep;
  visible: boolean;
  onClose: () => void;
}

/** Asks for a city. Names that aren't in the list can be entered, too. */
export const CitySheet = observer(function CitySheet({ step, visible, onClose }: CitySheetProps) {
  const [text, setText] = useState('');
  // The state outlives a closed sheet while this component stays mounted, so the previous text has
  // to be emptied.
  useOpening(visible, () => setText(''));
  // Closes first and doesn't wait for `act`, so a slow look-up can't hold the sheet open. A blank
  // name never gets here, which leaves the sheet open.
  const closeAnd = (act: () => Promise<void>) => {
    onClose();
    void act();
  };
  return (
    <Sheet visible={visible} onClose={onClose} title={translations.select_city} scroll={false}>
      <View style={{ minHeight: 420 }}>
        <Typeahead
          autoFocus
          clearField
          on="card"
          source="city"
          defaultValue={text}
          onTextChange={setText}
          items={step.cities}
          placeholder={translations.enter_city_name}
          onItemSelect={(city) => closeAnd(() => step.chooseCity(city as City))}
          onSubmitEditing={(name) => name.trim() && closeAnd(() => step.chooseCityByName(name))}
        />
      </View>
    </Sheet>
  );
});
