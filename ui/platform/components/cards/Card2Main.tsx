/*
 * Lays out the main content of a card. Card2Main is only the container, and the layouts,
 * illustration and message are attached to it as properties, so that callers need one import and
 * can combine several of them in one container. Both label layouts take the same row data and
 * differ in markup: one row per pair in a single column layout, or blocks that LayoutColumns
 * distributes. Nothing here holds state.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { LayoutColumns } from '../layout/LayoutColumns';
import { InlineMessages } from '../messages/InlineMessages';
import './Card2Main.css';

/**
 * Labels can be any React content and so can't serve as keys. Both layouts use the row's index
 * instead, which means that a row inserted at the top takes over the element of the former first
 * row.
 */
interface LabelValueRow {
  label: ReactNode;
  /** `type` is a CSS class for the value. */
  value: { type?: string; children?: ReactNode };
}

/**
 * The stacked layout picks only `groupName` and `data`; the other options affect LabelValueLayout
 * alone.
 */
interface LabelValueLayoutProps {
  groupName?: ReactNode;
  data: readonly LabelValueRow[];
  /** Whether label and value stay on one line. */
  isTextListItemNoWrap?: boolean;
  /** Whether each value is below its label. */
  fullWidth?: boolean;
  /**
   * Adds a class to the value beside the row's own `type` class, so both apply.
   */
  isValueRightAligned?: boolean;
}

/** Labels with their values beside them. */
const LabelValueLayout = ({
  groupName,
  data,
  isTextListItemNoWrap = false,
  fullWidth = false,
  isValueRightAligned = false,
}: LabelValueLayoutProps) => (
  <div className="c-main-content__content">
    {groupName && <div className="c-main-content__title">{groupName}</div>}
    <LayoutColumns layout={1} classNames="m-no-start-indent">
      {data.map(({ label, value }, index) => (
        <div
          key={index}
          className={classNames('text-list-item--line', {
            'm-no-wrap': isTextListItemNoWrap,
            'm-column': fullWidth,
          })}
        >
          <span className="label">{label}</span>
          <span className={classNames(isValueRightAligned && 'm-right-align', value.type)}>
            {value.children}
          </span>
        </div>
      ))}
    </LayoutColumns>
  </div>
);

/** Labels above their values, in as many columns as fit. */
const LabelValueStackedLayout = ({
  groupName,
  data,
}: Pick<LabelValueLayoutProps, 'groupName' | 'data'>) => (
  <div className="c-main-content__content">
    {groupName && <h4 className="c-main-content__title">{groupName}</h4>}
    <LayoutColumns classNames="m-no-start-indent">
      {data.map(({ label, value }, index) => (
        <div key={index} className="text-list-item">
          <span className="label">{label}</span>
          <span className={value.type}>{value.children}</span>
        </div>
      ))}
    </LayoutColumns>
  </div>
);

/**
 * `alt` is required, so a purely decorative image needs an explicit empty string.
 */
const Illustration = ({ src, alt }: { src: string; alt: string }) => (
  <div className="c-main-content__illustration">
    <img src={src} alt={alt} />
  </div>
);

/**
 * The message is shown as an info message; there is no option for another kind.
 */
const InlineMessage = ({ message }: { message?: ReactNode }) => (
  <div className="c-main-content__inline-message">
    <InlineMessages>
      <InlineMessages.Info>{message}</InlineMessages.Info>
    </InlineMessages>
  </div>
);

/** The main content of a card: labels with values, an illustration or a message. */
export const Card2Main = ({ children }: { children?: ReactNode }) => (
  <div className="c-main-content">{children}</div>
);
// These properties are assigned when the module loads, so `Card2Main.LabelValueLayout` can be used
// as a JSX tag wherever Card2Main is imported.
Card2Main.LabelValueLayout = LabelValueLayout;
Card2Main.LabelValueStackedLayout = LabelValueStackedLayout;
Card2Main.Illustration = Illustration;
Card2Main.InlineMessage = InlineMessage;
