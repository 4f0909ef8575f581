/*
 * Draws a list of labelled rows, where the `type` of a row decides which component shows its
 * value. `OneColumnLayout` passes its layout settings to each `OneColumnItem`, which sets the
 * classes of the row and leaves the value to `renderValue`. Without rows, a message stands in
 * place of the list. Nothing is kept between renders: rows come in as props, and clicks go out
 * through the handler of the row.
 */
import { localize } from '@tovu/i18n';
import type { MouseEvent, ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { FileInput, type FileInputProps } from '../files/FileInput';
import { type TextAreaProps, TextAreaUnified } from '../formControls/inputs/TextAreaUnified';
import { ExternalLink } from '../links/ExternalLink';
import { SimpleLink } from '../links/SimpleLink';
import { InlineMessages } from '../messages/InlineMessages';
import './OneColumnLayout.css';
import '../files/texts';
import '../wrappers/texts';

interface LabelLayout {
  /** Whether the label stands above the value. */
  isLabelStacked?: boolean;
  /**
   * Has no effect on a stacked label, which gets `m-fluid` instead of `m-fixed`.
   */
  isLabelFixedWidth?: boolean;
}

interface TextItem {
  type: 'text';
  value?: ReactNode;
}

interface ButtonItem {
  type: 'button';
  value?: ReactNode;
  title?: string;
  /**
   * Called after the default action of the click has been cancelled, so it needn't do that itself.
   */
  handler?: (event: MouseEvent<HTMLAnchorElement>) => void;
  classNames?: string;
}

interface LinkItem {
  type: 'link';
  value?: ReactNode;
  link?: string;
  linkClasses?: string;
  arialabel?: string;
  isDisabled?: boolean;
}

interface ImageItem {
  type: 'image';
  /** The address of the image. */
  value?: string;
}

/**
 * The omitted props are not the row's to set: `label` comes from the row itself, and the other two
 * are fixed in `renderValue`.
 */
interface UploadItem extends Omit<FileInputProps, 'label' | 'isHideLabel' | 'buttonLabel'> {
  type: 'upload';
}

/**
 * Only these props of the text area can be set from a row. A new one has to be added here and also
 * handed over in `renderValue`.
 */
interface TextAreaItem
  extends Pick<
    TextAreaProps,
    'name' | 'isReadOnly' | 'disabled' | 'isFullArea' | 'error' | 'backgroundColor'
  > {
  type: 'textArea';
  value?: string;
  maxLength?: number;
}

interface CustomItem {
  type: 'custom';
  component?: ReactNode;
}

/**
 * `type` tells the members apart, so a new kind of row needs a member here and a case in
 * `renderValue`.
 */
type Value = TextItem | ButtonItem | LinkItem | ImageItem | UploadItem | TextAreaItem | CustomItem;
/** A row with a label and a value. Its own layout overrides the layout of the list. */
export type OneColumnItemRecord = Value & LabelLayout & { label?: ReactNode };

const IMAGE_WIDTH = 83;

/** A list of labels with values of various types. */
export function OneColumnLayout({
  values = [],
  ...layout
}: LabelLayout & { values?: readonly OneColumnItemRecord[] }) {
  // The hook has to run before the early return. Otherwise a list that goes from empty to filled
  // would change the number of hooks between renders, which React forbids.
  const backgroundModifiers = useBackgroundModifiers();
  if (!values.length) {
    return (
      <InlineMessages>
        <InlineMessages.Info>{localize('core.noDataToDisplay')}</InlineMessages.Info>
      </InlineMessages>
    );
  }
  // The item is spread after the layout, so its own settings win. An explicit `undefined` in an
  // item wins too, and then the default of `OneColumnItem` applies: in a stacked list, a row with
  // `isLabelStacked: undefined` is not stacked.
  return (
    <div className={classNames('c-one-column-layout', backgroundModifiers)}>
      <ul>
        {values.map((item, position) => (
          // The key includes the position, since labels can be equal, or elements.
          <OneColumnItem key={`${item.label}-${position}`} {...layout} {...item} />
        ))}
      </ul>
    </div>
  );
}

export function OneColumnItem(item: OneColumnItemRecord) {
  const { type, label, isLabelStacked = false, isLabelFixedWidth = false } = item;
  // Either `false`, which adds no class, or the modifier shared by the row, its label and its
  // value.
  const isFluid = isLabelStacked && 'm-fluid';
  return (
    <li
      className={classNames(
        'c-one-column-layout__list-item',
        type !== 'text' && 'm-vertical-center',
        isFluid,
      )}
    >
      <span
        className={classNames(
          'c-one-column-layout__label',
          isFluid,
          isLabelFixedWidth && !isLabelStacked && 'm-fixed',
        )}
      >
        {label}
      </span>
      <span className={classNames('c-one-column-layout__value', isFluid)}>{renderValue(item)}</span>
    </li>
  );
}

function renderValue(item: OneColumnItemRecord): ReactNode {
  switch (item.type) {
    case 'text':
      return item.value;
    case 'button':
      return (
        <SimpleLink
          title={item.title}
          classNames={item.classNames}
          onClick={(event) => {
            // Cancelled even if the row has no handler, so that a click never makes the browser
            // follow the link.
            event.preventDefault();
            item.handler?.(event);
          }}
        >
          {item.value}
        </SimpleLink>
      );
    case 'link':
      return (
        <ExternalLink
          label={item.value}
          link={item.link}
          linkClasses={item.linkClasses}
          ariaLabel={item.arialabel}
          isDisabled={item.isDisabled}
        />
      );
    case 'image':
      // The empty `alt` marks the image as decorative, so screen readers skip it.
      return <img src={item.value} alt="" width={IMAGE_WIDTH} />;
    case 'upload': {
      // The type and the layout settings are taken out, so that the rest can go to `FileInput` as
      // it is. The label stays in the rest, but `isHideLabel` keeps it from being shown a second
      // time.
      const {
        type: _type,
        isLabelStacked: _isStacked,
        isLabelFixedWidth: _isFixed,
        ...props
      } = item;
      const action = localize('actions.chooseFile');
      return <FileInput {...props} isHideLabel ariaLabel={action} buttonLabel={action} />;
    }
    case 'textArea': {
      // The label is already shown by the row, so `displayLabel` is off. It is still passed on,
      // and the text area can be found by it as its accessible name.
      const { name, value, label, isReadOnly, disabled, isFullArea, error, backgroundColor } = item;
      return (
        <TextAreaUnified
          name={name}
          value={value}
          label={label}
          isReadOnly={isReadOnly}
          disabled={disabled}
          isFullArea={isFullArea}
          error={error}
          backgroundColor={backgroundColor}
          maxlength={item.maxLength}
          displayLabel={false}
        />
      );
    }
    case 'custom':
      return item.component;
    default:
      // The types rule this out, so it is reached only by data that was not checked against them.
      throw new Error('No Component Match with this type');
  }
}
