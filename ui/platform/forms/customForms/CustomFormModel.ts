import { BaseTransformer } from '../../core/transformers/BaseTransformer';
import { buildPageData, buildPageDataForHR } from './buildPageData';
import * as checks from './checkCustomForm';
import type { CustomForm, ServerForm } from './customFormTypes';
import {
  getFieldList,
  getFieldValue,
  listEmptyValue,
  maskInputValue,
  readCustomForm,
  sortPages,
} from './readCustomForm';

interface StoredForm {
  name: string;
  items?: { created: string | number; [field: string]: unknown }[];
}

/** Scanned forms define `getFieldValue` with other parameters than the base class. */
const Transformer = BaseTransformer as new () => Omit<BaseTransformer, 'getFieldValue'>;

/** Converts scanned forms for display, validates them, and creates their payloads for the service. */
class CustomFormModelClass extends Transformer {
  requiredValidation = checks.requiredValidation;
  maxLengthValidation = checks.maxLengthValidation;
  minLengthValidation = checks.minLengthValidation;
  regexpValidation = checks.regexpValidation;
  validateNationalNumbers = checks.validateNationalNumbers;
  validateRadioButtonGroup = checks.validateRadioButtonGroup;
  validateContacts = checks.validateContacts;
  validateRadioButton = checks.validateRadioButton;
  validateListRequired = checks.validateListRequired;
  validateFieldModel = checks.validateFieldModel;
  checkModelErrors = checks.checkModelErrors;
  buildErrors = checks.buildErrors;
  checkErrors = checks.checkErrors;
  maskInputValue = maskInputValue;
  getFieldValue = getFieldValue;
  listEmptyValue = listEmptyValue;
  getFieldList = getFieldList;
  sortPages = sortPages;
  buildPageData = buildPageData;
  buildPageDataForHR = buildPageDataForHR;

  /** Adds the form's template to each filled-in copy, and sorts the copies from new to old. */
  customForms({ forms }: { forms: readonly StoredForm[] }) {
    return forms.map((form) => {
      if (!form.items) return form;
      const items = form.items.map((item) => ({ ...item, name: form.name, template: form }));
      return { ...form, items: items.sort((a, b) => compare(b.created, a.created)) };
    });
  }

  /** The first argument is unused, but existing callers pass one. */
  customForm(_: unknown, form: ServerForm): CustomForm {
    return readCustomForm(form);
  }
}

const compare = (a: string | number, b: string | number) => (a > b ? 1 : a < b ? -1 : 0);

export const CustomFormModel = new CustomFormModelClass();
