/*
 * Opens the shared page for health sources with Fitbit as its source.
 */
import { HealthSourcePage } from './HealthSourcePage';

export default function Fitbit() {
  return <HealthSourcePage source="fitbit" />;
}
