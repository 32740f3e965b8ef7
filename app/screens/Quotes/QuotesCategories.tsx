import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { Screen } from '@/components/pages/Screen';
import { QUOTES_CATEGORIES } from '@/domain/catalogues/contentTables';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** Chooses the category of the quotes. A choice is saved at once. */
const QuotesCategories = () => (
  <Screen back title={translations.categories} subtitle={translations.select_quotes_type}>
    <Card>
      <View role="radiogroup" aria-label={translations.select_quotes_type}>
        {QUOTES_CATEGORIES.map(({ id, name }) => (
          <Row
            key={id}
            name={translations[name]}
            choice={id === GlobalStore.quote_type}
            onPress={() => void GlobalStore.updateEnableModule('quote_type', id)}
          />
        ))}
      </View>
    </Card>
  </Screen>
);
export default observer(QuotesCategories);
