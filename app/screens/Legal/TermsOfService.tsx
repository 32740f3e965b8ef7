/*
 * Opens the shared legal page with the terms' texts.
 */
import { LegalPage } from './LegalPage';

export default function TermsOfService() {
  return <LegalPage title="Terms_of_Service" page="terms" />;
}
