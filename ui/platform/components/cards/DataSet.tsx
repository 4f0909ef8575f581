/*
 * Shows a row of short values, each formatted by its type. DataSet turns the items into list
 * entries, and DataSetItem looks up the component for the type in a table. Most of those
 * components come from two factories, which fix the class and icon, so a new type needs an entry
 * in the table and in the type union.
 */
import { classNames } from '../../core/dom/domUtils';
import { IconButton } from '../buttons/IconButton';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { Tooltip } from '../popovers/tooltips/Tooltip';
import './DataSet.css';

interface DetailsProps {
  data?: string | number | boolean | null;
  isCompact?: boolean;
  title?: string;
}

interface DataSetItemProps extends DetailsProps {
  type: 'NUMBER' | 'EMAIL' | 'PHONE' | 'STEPS' | 'TEXT';
}

/**
 * `modifier` tells the types apart for the style sheet; `m-compact` is added only in compact mode.
 */
const getClass = (modifier: string, isCompact?: boolean) =>
  classNames('c-data-set__details', modifier, isCompact && 'm-compact');

/** In compact mode, an icon with a tooltip replaces the value. */
const createContact = (modifier: string, iconName: string) =>
  function Contact({ data, isCompact }: DetailsProps) {
    // Without a truthy value there is nothing to explain in a tooltip, so compact mode falls back
    // to the plain branch, where React shows 0 as "0" and null as nothing.
    return (
      <div className={getClass(modifier, isCompact)}>
        {isCompact && data ? (
          <Tooltip text={data} contentStyle={Tooltip.STYLE.WHITE} isTabbable={false}>
            <IconButton iconName={iconName} modifiers="m-small-items" ariaLabel={String(data)} />
          </Tooltip>
        ) : (
          data
        )}
      </div>
    );
  };

/**
 * Converts to a string because React would render nothing for a boolean: false becomes "false",
 * while null and undefined become empty text.
 */
const createValue = (modifier: string) =>
  function Value({ data, isCompact, title }: DetailsProps) {
    return (
      <div className={getClass(modifier, isCompact)} title={title}>
        {String(data ?? '')}
      </div>
    );
  };

/** Four dots for the steps of a process. The second dot is marked and contains `data`. */
const Steps = ({ data, isCompact, title }: DetailsProps) => (
  <ul className={getClass('m-steps', isCompact)} title={title}>
    <li />
    <li>{data}</li>
    <li />
    <li />
  </ul>
);

const DETAILS = {
  NUMBER: createValue('m-number'),
  EMAIL: createContact('m-email', 'icon-email'),
  PHONE: createContact('m-phone', 'icon-phone'),
  STEPS: Steps,
  TEXT: createValue('m-text'),
};

export function DataSetItem({ type, ...details }: DataSetItemProps) {
  // Checks own properties, so an unknown type from untyped data renders nothing, and a name such
  // as "toString" doesn't find an inherited function.
  const Details = Object.hasOwn(DETAILS, type) && DETAILS[type];
  return Details && <Details {...details} />;
}

interface DataSetProps {
  /** Items without `data` aren't shown. */
  items: readonly Pick<DataSetItemProps, 'type' | 'data' | 'title'>[];
  isCompact?: boolean;
  /**
   * Only adds a class to the list; the icons with tooltips depend on `isCompact`.
   */
  isTooltipMode?: boolean;
}

/** A row of values of different types, such as a phone number. */
export const DataSet = ({ items, isCompact, isTooltipMode }: DataSetProps) => (
  <ul
    className={classNames('c-data-set', isTooltipMode && 'm-tooltip-mode', useColorModeModifier())}
  >
    {items.map(
      ({ type, data, title }, index) =>
        data !== undefined && (
          <li key={index}>
            <DataSetItem type={type} data={data} title={title} isCompact={isCompact} />
          </li>
        ),
    )}
  </ul>
);
