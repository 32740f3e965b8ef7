import { health } from '@/platform/health';
import { HealthSourcePage } from './HealthSourcePage';

/**
 * The page of the phone's own health data. Both routes open it, because each system has only one source:
 * Apple Health or Health Connect.
 */
export default function PhoneHealth() {
  return <HealthSourcePage source={health.store ?? 'apple'} />;
}
