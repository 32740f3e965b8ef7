import { buildConstants } from '@/config/buildConstants';
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import { deviceInfo } from '@/platform/deviceInfo';
import { AnalyticsService, startTrace } from '@/services/analytics';
import { thirdPartyClient } from '@/services/httpClient';
import type { FailedRequest } from '@/services/sync/WriteSender';
import { currentWeather, fallbackWeather } from '@/services/weather';
import type { GlobalStore } from './GlobalStore';

export const appVersion =
  deviceInfo.platform === 'ios' ? buildConstants.APPVERSIONIOS : buildConstants.APPVERSIONANDROID;

/** Requests to third-party services. All but those for the weather run in the background. */
export class Outside {
  /**
   * Asks the first weather service for the current weather. Returns its answer, with the weather in `data`,
   * or an error message.
   */
  async loadWeatherData(latitude: number, longitude: number): Promise<{ data: any } | string> {
    const trace = startTrace('checkin_tracker_wthr_api');
    const answer = await currentWeather(latitude, longitude);
    trace.stop();
    return answer;
  }

  /** Asks the second weather service. Without weather, `data` has no `current`. */
  loadMissingWeatherData(latitude: number, longitude: number): Promise<{ data: any }> {
    return fallbackWeather(latitude, longitude);
  }

  /**
   * Sends a message to the developers, with the user's id and country. Does nothing if no address is
   * configured.
   */
  async sendDebugInfoToSlack(this: GlobalStore, message: string): Promise<void> {
    if (!outsideServices.debugWebhook) return;
    const country = this.country?.country ?? '';
    const phone = [flavourConstants.APP_NAME, country, this.user_id, deviceInfo.platform, appVersion].join(
      '-',
    );
    void thirdPartyClient
      .post(outsideServices.debugWebhook, { text: `${phone}\n${message}` })
      .catch(() => undefined);
  }

  /** Reports a failed request to the developers: its path and the problem, but never its data. */
  handleSlackLogs(this: GlobalStore, request: FailedRequest) {
    const line = `asynclooping_error app state ${this.appState} ${JSON.stringify(request)}`;
    void this.sendDebugInfoToSlack(JSON.stringify(line));
  }

  /** Sets a property of the user for the analytics. */
  updateFirebaseParams(name: string, value: string) {
    AnalyticsService.setUserProperties(name, value);
  }

  /** Counts an event that a link or an invitation has led to. */
  addBranchEvent(name: string) {
    AnalyticsService.trackSingleEvent('link_attribution', { name });
  }

  /** Counts a completed sign-up. Of the user's data, only sends the country. */
  updateFacebookMarketingData({ country }: { country?: string; [field: string]: unknown }) {
    const registration = { fb_currency: 'USD', country: country ?? '' };
    AnalyticsService.trackSingleEvent('fb_mobile_complete_registration', registration);
  }
}
