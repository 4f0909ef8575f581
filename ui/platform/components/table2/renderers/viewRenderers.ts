/*
 * Defines how table cells show values of different kinds, from plain text to employees. A callback
 * given to createFactory receives the field's value, and where needed the renderer's props and the
 * cell's place, and returns either text or a Component with its componentProps. The value's type
 * isn't known in advance, so most callbacks check its shape and fall back to a dash, an empty text
 * or an empty list. The right or centre alignment is a second argument to createFactory.
 */
import { localize } from '@tovu/i18n';
import type { ComponentProps, ImgHTMLAttributes, ReactNode } from 'react';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { formatNumber } from '../../../core/numbers/numberFormatUtils';
import { MetricLabel } from '../../cards/MetricLabel';
import { UserBriefInfo, type UserBriefInfoProps } from '../../employeeLinks/UserBriefInfo';
import { Link } from '../../links/Link';
import { readField } from '../../table/TableColumn';
import type { CellPlace } from '../cellModel';
import { type CurrencyValueSettings, formatCurrencyValue } from '../cells/formatCurrencyValue';
import { type LabelledValue, LayoutColumnsCellContent } from '../cells/LayoutColumnsCellContent';
import { type PillRecord, PillsCellContent } from '../cells/PillsCellContent';
import { createFactory } from './createFactory';
import '../texts';

/* Shown in a cell whose value is missing or unsuitable. */

const NOTHING = '-';
const RIGHT = { hAlign: 'RIGHT' } as const;
const CENTER = { hAlign: 'CENTER' } as const;

const isText = (value: unknown): value is string | number =>
  typeof value === 'string' || typeof value === 'number';
/**
 * Objects, booleans, null and undefined become an empty string, so that texts such as "[object
 * Object]" or "null" don't reach a cell.
 */
const toText = (value: unknown) => (isText(value) ? String(value) : '');

export const createTextViewRenderer = createFactory(({ value }) => ({ text: value as ReactNode }));

export const createNumericViewRenderer = createFactory(
  ({ value }) => ({ text: value && isText(value) ? formatNumber(toText(value)) : NOTHING }),
  RIGHT,
);

export const createCurrencyViewRenderer = createFactory<CurrencyValueSettings>(
  ({ props, value }) => ({ text: formatCurrencyValue(value, props) }),
  RIGHT,
);

export const createDateViewRenderer = createFactory(({ value }) => {
  const isDate = isText(value) || value instanceof Date;
  // An empty string passes the type check above, but is stopped here before formatDate gets it. If
  // formatDate itself returns something falsy, the dash is shown as well.
  return { text: (isDate && value && formatDate(value)) || NOTHING };
}, RIGHT);

const ANSWERS: Readonly<Record<string, string>> = { true: 'core.yes', false: 'core.no' };
/** The first letter of "Yes" or "No" in the page's language. */
export const createBooleanViewRenderer = createFactory(({ value }) => {
  // The lookup goes by the string form, so true and "true" both find core.yes, which gives "Y" in
  // English. Null becomes "null", finds nothing and leaves the cell empty.
  const answer = ANSWERS[String(value)];
  return { text: answer ? localize(answer).charAt(0) : '' };
}, CENTER);

/** Shows a link. The record's field has to contain {`text`, `to`}. */
export const createLinkViewRenderer = createFactory<
  Omit<ComponentProps<typeof Link>, 'to' | 'children'>
>(({ props, value, place }) => {
  // Rejects null and primitives, so that readField gets an object below.
  if (!(value instanceof Object)) return { text: NOTHING };
  const text = toText(readField(value, 'text'));
  // Either flag is enough to return plain text without a Component, which leaves nothing to click.
  if (place.isDisabled || props.isDisabled) return { text };
  const to = toText(readField(value, 'to'));
  // A link without text would have nothing visible to click, so it gets the dash.
  return { Component: Link, componentProps: { ...props, to, children: text || NOTHING } };
}, RIGHT);

interface ImageViewProps extends Omit<ImgHTMLAttributes<HTMLImageElement>, 'src' | 'alt'> {
  getAltText?(place: CellPlace): string | undefined;
}

/**
 * Takes getAltText out of the props, since it isn't an HTML attribute and would otherwise be
 * spread onto the img element.
 */
export const createImageViewRenderer = createFactory<ImageViewProps>(
  ({ props: { getAltText, ...attributes }, value, place }) => {
    if (!value) return {};
    // An empty alt, unlike a missing one, tells screen readers that the picture is decorative.
    const alt = getAltText?.(place) || '';
    const className = 'c-image-view-renderer';
    return { Component: 'img', componentProps: { ...attributes, className, alt, src: value } };
  },
);

/** Shows a number with a label. The record's field has to contain {`value`, `label`}. */
export const createMetricViewRenderer = createFactory(({ value }) => {
  if (!(value instanceof Object)) return { text: NOTHING };
  const [metric, label] = [readField(value, 'value'), readField(value, 'label')];
  return { Component: MetricLabel, componentProps: { value: metric, label } };
});

export const createPillsViewRenderer = createFactory(({ value }) => ({
  Component: PillsCellContent,
  componentProps: { pills: toList<PillRecord>(value) },
}));

interface LayoutColumnsViewProps {
  getTitle?(place: CellPlace): ReactNode;
  /** Returns the values that a cell lists. By default, these are the list in the record's field. */
  getItems?(place: CellPlace): readonly LabelledValue[];
}

export const createLayoutColumnsViewRenderer = createFactory<LayoutColumnsViewProps>(
  ({ props: { getTitle, getItems }, value, place }) => ({
    Component: LayoutColumnsCellContent,
    componentProps: {
      title: getTitle?.(place),
      items: getItems ? getItems(place) : toList<LabelledValue>(value),
    },
  }),
);

interface UserInfoViewProps
  extends Pick<UserBriefInfoProps, 'isSavePageStateBeforeNavigate' | 'visibilityConfig'> {
  pictureSize?: string;
  onQuickLinksOpen?: () => void;
  onQuickLinksActionCompleted?: () => void;
}

/** Renders cells that show an employee. The record's field holds the employee's data. */
export const createUserInfoViewRenderer = createFactory<UserInfoViewProps>(
  ({ props, value, place }) => {
    if (!(value instanceof Object)) return { text: NOTHING };
    const { pictureSize: size, onQuickLinksOpen: onOpen, ...others } = props;
    const { onQuickLinksActionCompleted: onActionCompleted, ...settings } = others;
    const picture = readField(value, 'picture');
    // Later entries win: settings override the record's fields, and the last three override both.
    // Within picture it's the other way round, as the size from the props is just a default: a
    // record with its own size keeps it.
    return {
      Component: UserBriefInfo,
      componentProps: {
        ...value,
        ...settings,
        picture: picture instanceof Object ? { size, ...picture } : undefined,
        quickLinks: onOpen || onActionCompleted ? { onOpen, onActionCompleted } : undefined,
        isDisabled: place.isDisabled,
      },
    };
  },
);

/**
 * Checks that the value is an array, but not what its items are. The callbacks above refer to this
 * constant, so they must not run before the module has loaded.
 */
const toList = <Item>(value: unknown) => (Array.isArray(value) ? (value as Item[]) : []);
