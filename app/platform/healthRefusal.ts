/** The person doesn't let us read this on the phone, or not any more. Not every phone tells. */
export class HealthRefusal extends Error {}
