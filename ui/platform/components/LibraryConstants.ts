import { localize } from '@tovu/i18n';
import '../core/text/texts';

/** Error codes that validators return. Upper and lower case matter. */
export const ERROR_CODE = {
  REQUIRED: 'field required',
  REQUIRED_MULTIPLE: 'required_multiple',
  DATE_OUT_OF_RANGE: 'date_out_of_range',
  MAX_VALUE_VIOLATION: 'max_value_violation',
  MIN_VALUE_VIOLATION: 'min_value_violation',
  EFFECTIVE_DATED_GROUP_DUPLICATION: 'Date duplication',
  EFFECTIVE_DATED_GROUP_INVALID_ORDER: 'effective_dated_group_invalid_order',
  INVALID_EMAIL: 'EMAIL_VIOLATION',
  INVALID_LENGTH: 'invalid_string_length',
  INVALID_FORMAT: 'INVALID FORMAT',
  INVALID_FIPS_CODE: 'INVALID FIPS CODE',
  AMOUNT_ZERO: 'amount_zero',
  AMOUNT_BALANCE: 'amount_balance',
  INVALID_DATES_RANGE: 'invalid_dates_range',
  DUPLICATE_ROWS: 'duplicate_rows',
  NOT_ZERO: 'not_zero',
  INPUT_GROUP_LIST_DUPLICATION: 'config_field_duplication',
  INPUT_GROUP_LIST_PAST_CURRENT_DATE: 'config_field_past_current_date',
  INVALID_INPUT_DATE_FORMAT: 'invalid_input_date_format',
  UNKNOWN_OPTION: 'unknown_option',
} as const;

/** The message of each error code, with placeholders such as the field's label. */
export const ERROR_MESSAGES = createMessageTable({
  [ERROR_CODE.REQUIRED]: 'core.validationErrors.required',
  [ERROR_CODE.REQUIRED_MULTIPLE]: 'core.validationErrors.requiredMultiple',
  [ERROR_CODE.DATE_OUT_OF_RANGE]: 'core.validationErrors.dateOutOfRange',
  [ERROR_CODE.MAX_VALUE_VIOLATION]: 'core.validationErrors.exceedMaxValue',
  [ERROR_CODE.MIN_VALUE_VIOLATION]: 'core.validationErrors.lessMinValue',
  [ERROR_CODE.EFFECTIVE_DATED_GROUP_DUPLICATION]: 'core.validationErrors.effectiveDateDuplicate',
  [ERROR_CODE.EFFECTIVE_DATED_GROUP_INVALID_ORDER]: 'core.validationErrors.effectiveDateOrderError',
  [ERROR_CODE.INVALID_EMAIL]: 'core.validationErrors.invalidFormat',
  [ERROR_CODE.INVALID_LENGTH]: 'core.validationErrors.invalidLength',
  [ERROR_CODE.INVALID_FORMAT]: 'core.validationErrors.invalidFormat',
  [ERROR_CODE.INVALID_FIPS_CODE]: 'core.validationErrors.invalidFipsCode',
  [ERROR_CODE.AMOUNT_ZERO]: 'core.validationErrors.amountZero',
  [ERROR_CODE.AMOUNT_BALANCE]: 'core.validationErrors.amountBalance',
  [ERROR_CODE.INVALID_DATES_RANGE]: 'core.validationErrors.invalidDatesRange',
  [ERROR_CODE.DUPLICATE_ROWS]: 'core.validationErrors.duplicateRows',
  [ERROR_CODE.NOT_ZERO]: 'core.validationErrors.notZero',
  [ERROR_CODE.INVALID_INPUT_DATE_FORMAT]: 'core.validationErrors.invalidInputDateFormat',
  [ERROR_CODE.UNKNOWN_OPTION]: 'core.validationErrors.unknownOption',
});

/** Creates a table of texts by error code. A text is localized each time it is read. */
export function createMessageTable(keys: Record<string, string>) {
  const getters = Object.entries(keys).map(([code, key]) => [
    code,
    { enumerable: true, get: () => localize(key) },
  ]);
  return Object.create(null, Object.fromEntries(getters)) as {
    readonly [code: string]: string | undefined;
  };
}

/** The width of an input. The last three adapt to the content, up to a limit. */
export const INPUT_WIDTH_SETTINGS = {
  FULL_WIDTH: 'FULL_WIDTH',
  DEFAULT_WIDTH: 'DEFAULT_WIDTH',
  BYCONTENT_SMALL_LIMIT_BYCONTAINER: 'BYCONTENT_SMALL_LIMIT_BYCONTAINER',
  BYCONTENT_MEDIUM_LIMIT_BYCONTAINER: 'BYCONTENT_MEDIUM_LIMIT_BYCONTAINER',
  BYCONTENT_X_LARGE_LIMIT_BYCONTAINER: 'BYCONTENT_X_LARGE_LIMIT_BYCONTAINER',
} as const;
export type InputWidth = keyof typeof INPUT_WIDTH_SETTINGS;

export const INPUT_STYLE = { MINIMIZED: 'minimized' } as const;
export type InputStyle = (typeof INPUT_STYLE)[keyof typeof INPUT_STYLE];

export const INPUT_TEXT_ALIGN = { LEFT: 'left', RIGHT: 'right', CENTER: 'center' } as const;
export type InputTextAlign = (typeof INPUT_TEXT_ALIGN)[keyof typeof INPUT_TEXT_ALIGN];

export const SIZE_MODIFIERS = {
  XSMALL: 'm-size-xs',
  SMALL: 'm-size-s',
  MEDIUM: 'm-size-m',
  LARGE: 'm-size-l',
} as const;

/** Sizes of a pagination control that doesn't adapt to the available width, as class names. */
export const PAGINATION_SIZE = SIZE_MODIFIERS;

export const ROWS_ON_PAGE_OPTIONS: readonly number[] = [10, 15, 20, 50, 100, 200];
export const DEFAULT_ROWS_ON_PAGE = 20;

/** The delay between typing and the start of a search, in ms. */
export const LOOKUP_DEBOUNCE_DELAY = 500;

/** Shown instead of a missing value that can't be edited. */
export const EMPTY_VALUE_PLACEHOLDER = '--';

/** How long a section is highlighted after a link has led to it, in ms. */
export const SECTION_HIGHLIGHT_DURATION = 1500;

/** How many links of each category the list of recently visited pages shows at first. */
export const RECENTLY_VISITED_INITIAL_ITEMS = 3;

/** The ways in which the user can resize a tile. */
export const RESIZE_ACTION = {
  WIDTH_GROW: 'WIDTH_GROW',
  WIDTH_SHRINK: 'WIDTH_SHRINK',
  HEIGHT_GROW: 'HEIGHT_GROW',
  HEIGHT_SHRINK: 'HEIGHT_SHRINK',
} as const;

/** The themes of the panel beside the page. */
export const PANEL_THEME = {
  PALLO: 'PALLO',
  PRODUCT_FEEDBACK: 'PRODUCT_FEEDBACK',
  PRIMARY_STYLE: 'PRIMARY_STYLE',
  NAVIX_AI: 'NAVIX_AI',
  AI_AGENT_CHAT: 'AI_AGENT_CHAT',
} as const;
export const PANEL_THEME_CLASSES = {
  PALLO: 'm-pallo',
  PRODUCT_FEEDBACK: 'm-product-feedback',
  PRIMARY_STYLE: 'm-primary-style',
  NAVIX_AI: 'm-navix-ai',
  AI_AGENT_CHAT: 'm-ai-agent-chat',
} as const;

/** The side of the global panel. Both the panel and the page around it have a class for the side. */
export const GLOBAL_PANEL_SIDE = { RIGHT: 'RIGHT', LEFT: 'LEFT' } as const;
export const GLOBAL_PANEL_SIDE_CLASSES = {
  RIGHT: { GLOBAL_PANEL: 'm-right-side', SHOWN_GLOBAL_PANEL: 'm-shown-global-panel-right' },
  LEFT: { GLOBAL_PANEL: 'm-left-side', SHOWN_GLOBAL_PANEL: 'm-shown-global-panel-left' },
} as const;

/** The announcements in the user's record that are shown as toasts. */
export const TOAST_CONSTANTS = {
  TOAST: 'TOAST',
  TOAST_TYPE: {
    ROLE_CHANGE: 'ROLE_CHANGE',
    FLAGGED_FATIGUE_SCORE: 'FLAGGED_FATIGUE_SCORE',
    TIMESHEET_PRE_PROCESSING: 'TIMESHEET_PRE_PROCESSING',
    NAVIX_DOCUMENT: 'NAVIX_DOCUMENT',
  },
} as const;
