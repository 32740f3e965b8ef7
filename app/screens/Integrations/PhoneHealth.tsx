import { health } from '@/platform/health';
import { HealthSource } from './HealthSource';

/** Whichever page a link names, a phone has one such store. */
export default function PhoneHealth() {
  return <HealthSource source={health.store ?? 'apple'} />;
}
