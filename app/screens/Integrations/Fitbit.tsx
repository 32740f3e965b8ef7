import { HealthSource } from './HealthSource';

export default function Fitbit() {
  return <HealthSource source="fitbit" />;
}
