/*
 * Shows the tooltip components in typical uses, with one exported component for each example: the
 * text styles, a button as the trigger, the mark of an invalid field, and icons beside labels.
 * Apart from one ref, the examples hold no state of their own.
 */
import { useRef } from 'react';
import { Row } from '../../buttons/exampleLayout';
import { IconButton } from '../../buttons/IconButton';
import { ContextInfo } from './ContextInfo';
import { ContextInfoWithTooltip } from './ContextInfoWithTooltip';
import { InputIconWithTooltip } from './InputIconWithTooltip';
import { Tooltip } from './Tooltip';
import { STYLE, TOOLTIP_MESSAGES_TYPE } from './tooltipConstants';

/**
 * Goes through `STYLE` itself, so a style added there appears here too.
 */
export const Styles = () => (
  <Row>
    {Object.values(STYLE).map((style) => (
      <Tooltip
        key={style}
        text="Hours after 18:00 are paid with a premium of 25 %."
        contentStyle={style}
      >
        {style}
      </Tooltip>
    ))}
    <Tooltip textTitle="Pay group" text="Weekly, paid on Fridays" showCloseBtn={false}>
      With a title
    </Tooltip>
  </Row>
);

export const OnButtons = () => (
  <Tooltip text="Call Søren Ångström" isTabbable={false} showCloseBtn={false}>
    <IconButton iconName="icon-phone" ariaLabel="Call Søren Ångström" />
  </Tooltip>
);

const rateField = {
  display: 'flex',
  alignItems: 'center',
  width: 200,
  padding: '8px 12px',
  border: '1px solid var(--color-error)',
  borderRadius: 'var(--radius-control)',
  background: 'var(--color-surface)',
  color: 'var(--color-ink)',
  '--focus-ring': 'var(--on-light-focus-ring)',
};

/**
 * The ref is on the whole box, so the messages are placed beside the field and not beside the
 * small mark in it. They are joined to "Enter at least 12.50. Use two decimals".
 */
export function FieldMark() {
  const field = useRef<HTMLDivElement>(null);
  return (
    <div ref={field} style={rateField}>
      <span style={{ flex: 1 }}>1,20</span>
      <InputIconWithTooltip
        isVisible
        messagesType={TOOLTIP_MESSAGES_TYPE.ERROR}
        messages={['Enter at least 12.50', 'Use two decimals']}
        relatedInputRef={field}
      />
    </div>
  );
}

/**
 * Only the first button's label names its subject, since the second one has no `textTitle`.
 */
export const MoreInformation = () => (
  <Row>
    <ContextInfoWithTooltip textTitle="Cost center" text="Where the hours are charged">
      Cost center
    </ContextInfoWithTooltip>
    <ContextInfoWithTooltip iconType="info" text="Approved by Zoë Brüning on March 12">
      Approved
    </ContextInfoWithTooltip>
    <ContextInfo>Pay statement</ContextInfo>
  </Row>
);
