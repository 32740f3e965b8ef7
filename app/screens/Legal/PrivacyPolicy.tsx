/*
 * Opens the shared legal page with the privacy policy's texts.
 */
import { LegalPage } from './LegalPage';

export default function PrivacyPolicy() {
  return <LegalPage title="privacypolicy" page="privacy" />;
}
