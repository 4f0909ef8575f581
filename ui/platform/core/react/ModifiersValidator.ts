import { throwErrorInDev } from '../errors/debugUtils';
import type { ModifiersValue } from './classNames';

/** Lets through the modifier classes that a component declares, and reports the others. */
export class ModifiersValidator {
  constructor(
    readonly availableModifiers: Readonly<Record<string, true>> = {},
    /** Whether modifier classes that the component doesn't support are applied too, with a warning. */
    readonly isSoftError = false,
  ) {}

  /** The first modifier class that the component doesn't support. In a record, keys with false count too. */
  getInvalidModifiers(value: ModifiersValue) {
    return listNames(value).find((name) => !this.isAvailable(name));
  }

  getModifiers(value: ModifiersValue): string[] {
    if (!value || Object.keys(this.availableModifiers).length === 0) return [];
    const invalid = this.getInvalidModifiers(value);
    if (invalid !== undefined) {
      this.report(
        `Not valid modifiers: ${invalid}. The component only supports modifiers:\n${Object.keys(this.availableModifiers)}. See ui/decision-log/DR-0001-CC-Style-Modification-Convention.md for details.`,
      );
    }
    const names = listApplied(value);
    return this.isSoftError ? names : names.filter((name) => this.isAvailable(name));
  }

  /**
   * Reports modifiers, such as "m-wide", among the class names: they belong in the prop `modifiers`. Returns
   * false when there are no class names to check.
   */
  checkClassNamesForModifiers(classNames: unknown) {
    if (typeof classNames !== 'string' || !classNames) return false;
    if (classNames.split(' ').some((name) => this.isAvailable(name))) {
      this.report(
        'Invalid use of modifiers inside the `classNames` prop. Please use the `modifiers` prop instead.',
      );
    }
    return true;
  }

  private isAvailable(name: string) {
    return Object.hasOwn(this.availableModifiers, name);
  }

  private report(message: string) {
    if (this.isSoftError) console.warn(message);
    else throwErrorInDev(message);
  }
}

function listNames(value: ModifiersValue): readonly string[] {
  if (!value) return [];
  if (typeof value === 'string') return value.split(' ');
  return isList(value) ? value : Object.keys(value);
}

function listApplied(value: NonNullable<ModifiersValue>): string[] {
  if (typeof value === 'string') return value.split(' ').filter(Boolean);
  if (isList(value)) return [...value];
  return Object.keys(value).filter((name) => value[name]);
}

function isList(value: object): value is readonly string[] {
  return Array.isArray(value);
}
