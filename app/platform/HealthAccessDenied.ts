/** Thrown when the user has denied or revoked access to a kind of health data. Only Android reports this. */
export class HealthAccessDenied extends Error {}
