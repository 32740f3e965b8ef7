import { makeAutoObservable } from 'mobx';
import { showToast } from '@/components/sheets/Toast';
import { displayName } from '@/domain/catalogues/displayName';
import { factorGroup, type CatalogueFactor } from '@/domain/catalogues/factors/catalogue';
import { newFactorWrite, createCustomId } from '@/domain/catalogues/factors/saving';
import type { Id } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { offlineWrite } from '@/services/offlineWrite';
import { records } from '@/store/records';
import { findNameProblem } from './names';

/** The form for a new factor in a category. */
export class NewFactorForm {
  name = '';
  problem?: string = undefined;

  constructor(private readonly categoryId: Id) {
    makeAutoObservable<this, 'categoryId'>(this, { categoryId: false }, { autoBind: true });
  }

  setName(name: string) {
    this.name = name;
    this.problem = undefined;
  }

  get canSave(): boolean {
    return this.name.trim() !== '';
  }

  /** Adds the factor. Resolves to false if the user has to correct the name first. */
  async save(): Promise<boolean> {
    const { id, icon, title, data } = factorGroup(records, this.categoryId);
    const names = data.filter((factor) => !factor.isDeleted).map((factor) => displayName(factor.name));
    this.problem = findNameProblem(this.name, names);
    if (this.problem) return false;
    const factor: CatalogueFactor = {
      id: createCustomId(records),
      name: this.name.trim(),
      category_id: id,
      category_title: title,
      enable: true,
      isDeleted: 0,
      position: Math.max(-1, ...data.map(({ position }) => position)) + 1,
      icon,
      icon_type: 0,
      icon_single_unicode: '',
    };
    void offlineWrite({ request: newFactorWrite(factor) }).catch(reportError);
    this.setName('');
    showToast(fill(translations.factor_add_category_toast, { name: factor.name }));
    return true;
  }
}
