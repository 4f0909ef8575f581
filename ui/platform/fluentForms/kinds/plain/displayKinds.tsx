/*
 * Defines fields that show content and take no input: highlighted text, a list of labelled values,
 * an info alert, messages and a component supplied by the form. All of them spread DISPLAY into
 * their definition, which gives them the same read-only handling and no additions. The content
 * comes from the field's value, except that the custom field takes a whole component from its
 * settings.
 */
import type { ComponentType, ReactNode } from 'react';
import { HighlightedText } from '../../../components/display/HighlightedText';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { InfoInlineAlert } from '../../../components/messages/InlineAlert';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import type { InlineMessageItem } from '../../../components/messages/messageKinds';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';
import './displayKinds.css';

/** For fields that only show something: they have no label and no additions, and can't be edited. */
const DISPLAY = { isCustomReadOnlyView: true, additions: [] } as const;

export const RenderTextComp = buildFieldComponent<
  string,
  { highlight?: string; className?: string }
>({
  ...DISPLAY,
  name: 'RenderTextComp',
  // A missing text becomes an empty one, since HighlightedText is always given a string here.
  Component: ({ input, settings: { highlight, className } }) => (
    <HighlightedText text={input.value ?? ''} highlight={highlight} className={className} />
  ),
});

/**
 * The value is a list of pairs; label and value can each be any React content, not just text.
 */
export const RenderTextListItems = buildFieldComponent<
  readonly { label?: ReactNode; value?: ReactNode }[]
>({
  ...DISPLAY,
  name: 'RenderTextListItems',
  // Items have no id, so the index is the key. That suits rows without state of their own; rows
  // that keep state would need a stable key if the order can change.
  Component: ({ input }) => (
    <LayoutColumns isForm={false}>
      {input.value?.map(({ label, value }, index) => (
        <div key={index} className="text-list-item--line m-underline">
          <span className="label">{label}</span>
          <span className="data">{value}</span>
        </div>
      ))}
    </LayoutColumns>
  ),
});

export const RenderInfoInlineAlertComp = buildFieldComponent<ReactNode, { title?: string }>({
  ...DISPLAY,
  name: 'RenderInfoInlineAlertComp',
  // The value is the body of the alert and can be any React content; only the title is a setting.
  Component: ({ input, settings }) => (
    <InfoInlineAlert title={settings.title}>{input.value}</InfoInlineAlert>
  ),
});

export const RenderInlineMessagesComp = buildFieldComponent<
  InlineMessageItem | readonly InlineMessageItem[]
>({
  ...DISPLAY,
  name: 'RenderInlineMessagesComp',
  // Wrapping and flattening turns a single message and a list alike into a list: a message m
  // becomes [m], and [m, n] stays [m, n]. No value gives an empty list.
  Component: ({ input: { value } }) => (
    <InlineMessages>
      <InlineMessages.Messages messages={value ? [value].flat() : []} />
    </InlineMessages>
  ),
});

type CustomProps = RendererProps & { label?: ReactNode };

/** Renders the component from the field's settings, also if the field can't be changed. */
export const RenderCustomComp = buildFieldComponent<
  unknown,
  { component?: ComponentType<CustomProps> }
>({
  ...DISPLAY,
  name: 'RenderCustomComp',
  // The capital letter is needed, as JSX takes a lower-case name for an HTML element. Without a
  // component in the settings, nothing is rendered. The component gets all the renderer's props
  // plus the label. It should be the same function at each rendering, or React mounts it anew and
  // its state is lost.
  Component: (props) => {
    const { component: Component } = props.settings;
    return Component && <Component {...props} label={props.input.label} />;
  },
});
