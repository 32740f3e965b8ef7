import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useTheme } from '../look/theme';

/**
 * Pull to refresh: `refreshControl={<Refresh refreshing onRefresh />}` on a list. `Screen` has it built in.
 */
export function Refresh(props: RefreshControlProps) {
  const { colors } = useTheme();
  return (
    <RefreshControl
      tintColor={colors.accent}
      colors={[colors.accent]}
      progressBackgroundColor={colors.card}
      {...props}
    />
  );
}
