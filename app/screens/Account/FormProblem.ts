/** What is wrong with a form, and where to say so: beside a field, or above them all. */
export interface FormProblem {
  at: 'email' | 'password' | 'form';
  text: string;
}
