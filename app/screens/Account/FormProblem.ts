/** A problem of a form, and where to show it: beside a field, or above all fields. */
export interface FormProblem {
  at: 'email' | 'password' | 'form';
  text: string;
}
