/*
 * Builds the descriptions from which the client draws forms: fields within widgets within a form.
 * All builders come from one call that is bound to a request, so labels are already plain strings
 * in that request's language.
 */
import type { Request } from 'express';
import { languageOf, type Text, text } from './languages';

interface Display {
  isRequired?: boolean;
  isWide?: boolean;
  /**
   * Fields are editable by default. `false` overrides that, because `display` is spread after the
   * defaults.
   */
  isEditable?: boolean;
  uiTypeProps?: Record<string, unknown>;
}

/** Returns functions that describe forms to the client, in the language of the request. */
export function describeForms(request: Request) {
  const say = (words: Text) => words[languageOf(request)];
  return {
    say,
    field: (uiType: string, name: string, label: Text, display: Display = {}, value?: unknown) => ({
      type: 'field',
      name,
      value,
      _display: {
        uiType,
        label: say(label),
        isVisible: true,
        isEnabled: true,
        isEditable: true,
        ...(display.isWide && { isFormWhenWide: true }),
        ...display,
      },
    }),
    // `children` are finished descriptions, usually from `field`, and are passed on unchanged.
    widget: (name: string, label: Text, children: object[]) => ({
      type: 'widget',
      name,
      children,
      _display: { label: say(label), isVisible: true, isExpanded: true },
    }),
    form: (children: object[]) => ({ type: 'form', isValidateOnChange: true, children }),
    /** Creates the properties of a select in which no option is selected at first. */
    choice: (options: readonly { value: string; label: string | Text }[], hideEmpty = false) => ({
      allowEmpty: true,
      emptyLabel: say(CHOOSE),
      hideEmpty,
      options: options.map(({ value, label }) => ({
        value,
        label: typeof label === 'string' ? label : say(label),
      })),
    }),
  };
}

/**
 * Read only when `choice` is called, so it can stand below the function.
 */
const CHOOSE = text('Choose', 'Auswählen', 'Choisir');
