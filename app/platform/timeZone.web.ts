/** Browsers update the time zone of a running page. */
export const hasTimeZoneChanged = (): boolean => false;
