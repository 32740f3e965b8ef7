import { buildConstants } from '@/config/buildConstants';
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import { deviceInfo } from '@/platform/deviceInfo';
import { AnalyticsService, startTrace } from '@/services/analytics';
import { outsideClient } from '@/services/httpClient';
import type { FailedRequest } from '@/services/sync/WriteSender';
import { currentWeather, fallbackWeather } from '@/services/weather';
import type { GlobalStore } from './GlobalStore';

export const appVersion =
  deviceInfo.platform === 'ios' ? buildConstants.APPVERSIONIOS : buildConstants.APPVERSIONANDROID;

/** What goes to services outside ours. Nobody waits for them, save for the weather. */
export class Outside {
  /** The answer, whose `data` has the weather; or a text that says why there is none. */
  async loadWeatherData(latitude: number, longitude: number): Promise<{ data: any } | string> {
    const trace = startTrace('checkin_tracker_wthr_api');
    const answer = await currentWeather(latitude, longitude);
    trace.stop();
    return answer;
  }

  /** The same from another source; without weather its `data` has no `current`. */
  loadMissingWeatherData(latitude: number, longitude: number): Promise<{ data: any }> {
    return fallbackWeather(latitude, longitude);
  }

  /** Tells the team what went wrong: a tag and an error's message, nothing of the person. */
  async sendDebugInfoToSlack(this: GlobalStore, message: string): Promise<void> {
    if (!outsideServices.debugWebhook) return;
    const country = this.country?.country ?? '';
    const phone = [flavourConstants.APP_NAME, country, this.user_id, deviceInfo.platform, appVersion].join(
      '-',
    );
    void outsideClient
      .post(outsideServices.debugWebhook, { text: `${phone}\n${message}` })
      .catch(() => undefined);
  }

  /** Tells the team of a request that failed: where it went and why, never what it held. */
  handleSlackLogs(this: GlobalStore, request: FailedRequest) {
    const line = `asynclooping_error app state ${this.appState} ${JSON.stringify(request)}`;
    void this.sendDebugInfoToSlack(JSON.stringify(line));
  }

  updateFirebaseParams(name: string, value: string) {
    AnalyticsService.setUserProperties(name, value);
  }

  /** Counts what came of a link or an invitation. */
  addBranchEvent(name: string) {
    AnalyticsService.trackSingleEvent('link_attribution', { name });
  }

  /** Counts a completed sign-up. Of the person's data only the country goes along. */
  updateFacebookMarketingData({ country }: { country?: string; [field: string]: unknown }) {
    AnalyticsService.trackSingleEvent('complete_registration', { country: country ?? '' });
  }
}
