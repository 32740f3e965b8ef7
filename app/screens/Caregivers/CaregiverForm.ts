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

/** What stands in the form. */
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

const blank: MemberFields = {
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

/** Somebody new with what the phone's contacts say of them. */
function contactFields(contact?: PickedContact, phone?: PickedPhone): Partial<MemberFields> {
  const { street, city = '' } = contact?.postalAddresses?.[0] ?? {};
  return {
    fullname: contact?.name ?? '',
    address: [street, city].filter(Boolean).join(' '),
    ...(phone && { [phone.type === 'mobile' ? 'mphone' : 'ophone']: phone.number }),
  };
}

const textOf = (value: unknown): string => String(value ?? '');

function fieldsOf(member: CaregiverRecord): MemberFields {
  const { type, avatar, allow_view, allow_adherence } = member;
  return {
    fullname: textOf(member.fullname),
    username: '',
    caregiver_type: type || blank.caregiver_type,
    avatar: avatar == null ? null : Number(avatar),
    specialty: textOf(member.specialty),
    mphone: textOf(member.mphone),
    ephone: textOf(member.ephone),
    ophone: textOf(member.ophone),
    address: textOf(member.address),
    // Nothing of a contact without an account was ever decided.
    allow_view: member.user ? Number(allow_view) === 1 : true,
    allow_adherence: member.user ? Number(allow_adherence) === 1 : true,
  };
}

/** Nobody loses anything when these go: they are chosen in a moment. */
const quickFields: (keyof MemberFields)[] = ['avatar', 'caregiver_type', 'allow_view', 'allow_adherence'];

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
/** What is wrong with the user name or address, and stands there. */
const aboutUser: readonly string[] = ['unknown', 'unproven', 'several', 'oneself', 'known'];

/** Somebody who is about to join the care team, or what is known of one who is in it. */
export class CaregiverForm {
  fields: MemberFields;
  isSaving = false;
  private isSaved = false;
  /** What can be mended in one of the fields, and stands there. */
  mistake: { field: 'fullname' | 'username'; text: string } | undefined = undefined;
  /** Nobody has the name or address: they may need an invitation to the app first. */
  isUnknown = false;
  /** What no field can mend. */
  problem: string | undefined = undefined;
  private before: MemberFields;

  constructor(
    readonly known?: CaregiverRecord,
    contact?: PickedContact,
    phone?: PickedPhone,
  ) {
    this.before = known ? fieldsOf(known) : blank;
    this.fields = known ? this.before : { ...blank, ...contactFields(contact, phone) };
    makeAutoObservable(this, { known: false }, { autoBind: true, deep: false });
  }

  change(fields: Partial<MemberFields>) {
    this.fields = { ...this.fields, ...fields };
    this.problem = undefined;
    if (this.mistake && fields[this.mistake.field] !== undefined) this.mistake = undefined;
    if (fields.username !== undefined) this.isUnknown = false;
  }

  /** The first thing to say: the rest follows it. */
  get isNamed(): boolean {
    return this.fields.fullname.trim() !== '';
  }

  /** What went wrong for want of a connection may go well now. */
  forgetProblem() {
    this.problem = undefined;
  }

  private get username(): string {
    return this.fields.username.trim();
  }

  /** Whoever has an account keeps it: another one is another person. */
  get mayInvite(): boolean {
    return !this.known?.user;
  }

  get isInvitation(): boolean {
    return this.mayInvite && this.username !== '';
  }

  /** Only somebody with an account can be shown something. */
  get hasAccount(): boolean {
    return !this.mayInvite || (this.username !== '' && !this.isMistyped);
  }

  /** An address needs to be one. Anything else may be a user name. */
  private get isMistyped(): boolean {
    return this.username.includes('@') && !isValidEmail(this.username);
  }

  errorOf(field: 'fullname' | 'username'): string | undefined {
    return this.mistake?.field === field ? this.mistake.text : undefined;
  }

  /** The person went on to something else. */
  leaveUser() {
    if (this.isMistyped) this.mistake = { field: 'username', text: translations.fill_user_field };
  }

  private get changes(): Partial<MemberFields> {
    return changesBetween(this.before, this.fields);
  }

  get canSave(): boolean {
    if (this.isSaved) return false;
    const changed = Object.keys(this.changes) as (keyof MemberFields)[];
    return changed.some((field) => this.known || !quickFields.includes(field));
  }

  /** True when somebody is in the team now, or as they stand here. */
  async save(): Promise<boolean> {
    if (this.isSaving) return false;
    // Whoever had no account may have signed up meanwhile.
    this.mistake = undefined;
    this.leaveUser();
    if (!this.isNamed && !this.username && this.mayInvite) {
      this.mistake = { field: 'fullname', text: translations.invite_name_missing };
    }
    if (this.mistake) return false;
    this.isSaving = true;
    const isDone = this.known && !this.username ? await this.keep(this.known) : await this.invite();
    runInAction(() => {
      this.isSaving = false;
      this.isSaved = isDone;
    });
    if (isDone)
      showToast(this.isInvitation ? translations.caregiver_toast_message : translations.caregiver_info_saved);
    return isDone;
  }

  /** What one knows of somebody is one's own: it shows at once, and needs no connection. */
  private keep(known: CaregiverRecord): Promise<boolean> {
    return storeOrRestore(changeCaregiver(known, requestOf(this.changes)));
  }

  private async invite(): Promise<boolean> {
    const { known, username } = this;
    const said = requestOf({ ...this.fields, username });
    const access = username ? {} : ({ allow_view: 0, allow_adherence: 0 } as const);
    const answer = await invite({ ...said, ...access, ...(known && { caregiver_id: known.id }) });
    if (answer.isDone) return true;
    const names = { name: username, more: translations.more };
    const text = fill(translations[problemTexts[answer.problem]], names);
    runInAction(() => {
      this.isUnknown = answer.problem === 'unknown';
      if (aboutUser.includes(answer.problem)) this.mistake = { field: 'username', text };
      else this.problem = answer.message || text;
    });
    return false;
  }
}

function requestOf({ avatar, allow_view, allow_adherence, ...texts }: Partial<MemberFields>): MemberRequest {
  return {
    ...texts,
    ...(avatar !== undefined && { avatar: avatar ?? 0 }),
    ...(allow_view !== undefined && { allow_view: allow_view ? 1 : 0 }),
    ...(allow_adherence !== undefined && { allow_adherence: allow_adherence ? 1 : 0 }),
  };
}
