import type { ScreenProps } from '@/components/pages/navigation';
import { OthersPlans } from './OthersPlans';
import OwnPlans from './OwnPlans';

/** All care plans of the user, or of somebody whom they look after. */
export default function PlanList({ navigation, route }: ScreenProps<'CarePlans'>) {
  const dependent = route.params?.dependent;
  if (dependent === undefined) return <OwnPlans navigation={navigation} />;
  return <OthersPlans key={dependent} dependent={dependent} navigation={navigation} />;
}
