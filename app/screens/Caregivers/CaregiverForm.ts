import { makeAutoObservable, runInAction } from 'mobx';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import { showToast } from '@/components/sheets/Toast';
import { isValidEmail } from '@/domain/account/emailAddress';
import { changesBetween } from '@/domain/basics/same';
import type { PickedContact, PickedPhone } from '@/domain/catalogues/route';
import type { CaregiverType, InviteProblem } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { changeCaregiver } from '@/store/careTeam';
import { invite, type MemberRequest } from '@/store/invitations';

/** The fields of the form. */
interface MemberFields {
  fullname: string;
  username: string;
  caregiver_type: CaregiverType | (string & {});
  avatar: number | null;
  specialty: string;
  mphone: string;
  ephone: string;
  ophone: string;
  address: string;
  allow_view: boolean;
  allow_adherence: boolean;
}

const emptyFields: MemberFields = {
  fullname: '',
  username: '',
  caregiver_type: 'caregiver',
  avatar: null,
  specialty: '',
  mphone: '',
  ephone: '',
  ophone: '',
  address: '',
  allow_view: true,
  allow_adherence: true,
};

/** Returns the fields that a contact of the phone can fill in. */
function contactFields(contact?: PickedContact, phone?: PickedPhone): Partial<MemberFields> {
  const { street, city = '' } = contact?.postalAddresses?.[0] ?? {};
  return {
    fullname: contact?.name ?? '',
    address: [street, city].filter(Boolean).join(' '),
    ...(phone && { [phone.type === 'mobile' ? 'mphone' : 'ophone']: phone.number }),
  };
}

const textOf = (value: unknown): string => String(value ?? '');

/** Returns the form's fields for a member. The username is empty: it is only needed to invite somebody. */
function fieldsOf(member: CaregiverRecord): MemberFields {
  const { type, avatar, allow_view, allow_adherence } = member;
  return {
    fullname: textOf(member.fullname),
    username: '',
    caregiver_type: type || emptyFields.caregiver_type,
    avatar: avatar == null ? null : Number(avatar),
    specialty: textOf(member.specialty),
    mphone: textOf(member.mphone),
    ephone: textOf(member.ephone),
    ophone: textOf(member.ophone),
    address: textOf(member.address),
    // Contacts without an account never had permissions, so start with the default.
    allow_view: member.user ? Number(allow_view) === 1 : true,
    allow_adherence: member.user ? Number(allow_adherence) === 1 : true,
  };
}

/** Fields with defaults. A new caregiver for whom only these were changed can't be saved. */
const optionalFields: (keyof MemberFields)[] = ['avatar', 'caregiver_type', 'allow_view', 'allow_adherence'];

const problemTexts: Record<InviteProblem | 'offline' | 'failed', TextKey> = {
  unknown: 'invite_unknown',
  unproven: 'invite_unproven',
  several: 'invite_several',
  oneself: 'invite_oneself',
  known: 'invite_known',
  gone: 'invite_gone',
  offline: 'invite_offline',
  failed: 'there_is_something_wrong',
};
/** Problems that are shown at the field for the username. */
const usernameProblems: readonly string[] = ['unknown', 'unproven', 'several', 'oneself', 'known'];

/** The form for a new member of the care team, or for changes to `member`. */
export class CaregiverForm {
  fields: MemberFields;
  isSaving = false;
  private isSaved = false;
  /** An error that the user can correct in one field, and that is shown there. */
  fieldError: { field: 'fullname' | 'username'; text: string } | undefined = undefined;
  /** True if no account has this username or address. */
  private isUnknownUser = false;
  /** An error that doesn't belong to a field, such as a missing connection. */
  problem: string | undefined = undefined;
  private originalFields: MemberFields;

  constructor(
    readonly member?: CaregiverRecord,
    contact?: PickedContact,
    phone?: PickedPhone,
  ) {
    this.originalFields = member ? fieldsOf(member) : emptyFields;
    this.fields = member ? this.originalFields : { ...emptyFields, ...contactFields(contact, phone) };
    makeAutoObservable(this, { member: false }, { autoBind: true, deep: false });
  }

  /** Changes fields of the form, and removes the errors that belong to them. Saves nothing. */
  change(fields: Partial<MemberFields>) {
    this.fields = { ...this.fields, ...fields };
    this.problem = undefined;
    if (this.fieldError && fields[this.fieldError.field] !== undefined) this.fieldError = undefined;
    if (fields.username !== undefined) this.isUnknownUser = false;
  }

  /** The other fields only appear once there is a name. */
  get hasName(): boolean {
    return this.fields.fullname.trim() !== '';
  }

  /** Called when the connection returns. */
  clearProblem() {
    this.problem = undefined;
  }

  private get username(): string {
    return this.fields.username.trim();
  }

  /** False if the member already has an account, which can't be replaced by another. */
  get canInvite(): boolean {
    return !this.member?.user;
  }

  get isInvitation(): boolean {
    return this.canInvite && this.username !== '';
  }

  /** True if the person may not have an account yet. The form then offers to share an invitation to the app. */
  get canShareInvitation(): boolean {
    return this.canInvite && (this.username === '' || this.isUnknownUser);
  }

  /** True if permissions can be set: for members with an account, and for new ones with a username. */
  get canSetPermissions(): boolean {
    return !this.canInvite || (this.username !== '' && !this.hasInvalidEmail);
  }

  /** True for an invalid e-mail address. Text without "@" may be a username. */
  private get hasInvalidEmail(): boolean {
    return this.username.includes('@') && !isValidEmail(this.username);
  }

  /** Returns the error to show at this field, if there is one. */
  errorOf(field: 'fullname' | 'username'): string | undefined {
    return this.fieldError?.field === field ? this.fieldError.text : undefined;
  }

  /**
   * Shows an error if the username is an invalid e-mail address. Only `save` finds out whether the
   * account exists.
   */
  validateEmail() {
    if (this.hasInvalidEmail) this.fieldError = { field: 'username', text: translations.fill_user_field };
  }

  private get changes(): Partial<MemberFields> {
    return changesBetween(this.originalFields, this.fields);
  }

  get canSave(): boolean {
    if (this.isSaved) return false;
    const changed = Object.keys(this.changes) as (keyof MemberFields)[];
    return changed.some((field) => this.member || !optionalFields.includes(field));
  }

  /** Saves the member, or sends an invitation. Returns false if the form shows an error. */
  async save(): Promise<boolean> {
    if (this.isSaving) return false;
    // Forget that the account was unknown: the person may have signed up meanwhile.
    this.fieldError = undefined;
    this.validateEmail();
    if (!this.hasName && !this.username && this.canInvite) {
      this.fieldError = { field: 'fullname', text: translations.invite_name_missing };
    }
    if (this.fieldError) return false;
    this.isSaving = true;
    const isDone =
      this.member && !this.username ? await this.saveMember(this.member) : await this.inviteOrAddContact();
    runInAction(() => {
      this.isSaving = false;
      this.isSaved = isDone;
    });
    if (isDone)
      showToast(this.isInvitation ? translations.caregiver_toast_message : translations.caregiver_info_saved);
    return isDone;
  }

  /**
   * Saves the changed fields of an existing member. Shows them at once, and needs no connection. Returns
   * false if that fails.
   */
  private saveMember(savedMember: CaregiverRecord): Promise<boolean> {
    return storeOrRestore(changeCaregiver(savedMember, toRequest(this.changes)));
  }

  /**
   * Invites the person, or adds them as a contact if there is no username. A `member` who was only a
   * contact until now gets the invitation, and isn't added twice. Returns false if the form shows an
   * error.
   */
  private async inviteOrAddContact(): Promise<boolean> {
    const { member, username } = this;
    const request = toRequest({ ...this.fields, username });
    const access = username ? {} : ({ allow_view: 0, allow_adherence: 0 } as const);
    const result = await invite({ ...request, ...access, ...(member && { caregiver_id: member.id }) });
    if (result.isDone) return true;
    const names = { name: username, more: translations.more };
    const text = fill(translations[problemTexts[result.problem]], names);
    runInAction(() => {
      this.isUnknownUser = result.problem === 'unknown';
      if (usernameProblems.includes(result.problem)) this.fieldError = { field: 'username', text };
      else this.problem = result.message || text;
    });
    return false;
  }
}

/** Returns these fields as the service expects them: switches as 0 or 1. Missing fields stay missing. */
function toRequest({ avatar, allow_view, allow_adherence, ...texts }: Partial<MemberFields>): MemberRequest {
  return {
    ...texts,
    ...(avatar !== undefined && { avatar: avatar ?? 0 }),
    ...(allow_view !== undefined && { allow_view: allow_view ? 1 : 0 }),
    ...(allow_adherence !== undefined && { allow_adherence: allow_adherence ? 1 : 0 }),
  };
}
