/*
 * Wraps a field's content in optional extras that the settings of its type ask for.
 * `renderAdditions` goes through the requested names from last to first and passes the result of
 * each render function in `ADDITIONS` to the next. A function whose settings are missing returns
 * the content as it got it, so a field without such settings gains no extra elements.
 */
import type { ReactNode } from 'react';
import { ColorBar } from '../../components/colors/ColorBar';
import { ContextInfo, type ContextInfoProps } from '../../components/popovers/tooltips/ContextInfo';
import { ContextInfoWithLink } from '../../components/popovers/tooltips/ContextInfoWithLink';
import {
  ContextInfoWithTooltip,
  type ContextInfoWithTooltipProps,
} from '../../components/popovers/tooltips/ContextInfoWithTooltip';
import type { FieldNode } from '../../forms/pageModel';
import { UiType } from '../../forms/UiType';
import type { Addition } from './fieldContract';

interface AdditionSettings {
  contextInfo?: Pick<ContextInfoProps, 'icon' | 'onClick' | 'ariaLabel'>;
  colorBar?: { color?: string };
  contextInfoTooltip?: string | ContextInfoWithTooltipProps;
  /** The page of the client to which a link beside the field leads. */
  contextInfoLink?: string;
}

type Render = (content: ReactNode, settings: AdditionSettings, field: FieldNode) => ReactNode;

/** Each addition, such as a tooltip or a colour bar, wraps the field if its settings ask for it. */
const ADDITIONS: Record<Addition, Render> = {
  // Needs an editable field as well as settings, so a read-only field loses this wrapper and its
  // `onClick`.
  contextInfo: (content, { contextInfo }, { _display }) => {
    if (!contextInfo || !_display?.isEditable) return content;
    const { icon, onClick, ariaLabel } = contextInfo;
    return (
      <ContextInfo icon={icon} onClick={onClick} ariaLabel={ariaLabel}>
        {content}
      </ContextInfo>
    );
  },
  colorBar: (content, { colorBar }) =>
    colorBar ? <ColorBar color={colorBar.color}>{content}</ColorBar> : content,
  // A plain string is short for settings with just a `text`. `hasField` and `hasLabel` come after
  // the spread, so the field's own state wins over values from the settings.
  contextInfoTooltip: (content, { contextInfoTooltip: info }, { _display }) => {
    if (!info) return content;
    const { textTitle, text, iconType, isDisabled, modifiersIconButton, styleModifications } =
      typeof info === 'string' ? ({ text: info } as ContextInfoWithTooltipProps) : info;
    return (
      <ContextInfoWithTooltip
        textTitle={textTitle}
        text={text}
        iconType={iconType}
        isDisabled={isDisabled}
        modifiersIconButton={modifiersIconButton}
        styleModifications={{
          ...styleModifications,
          hasField: _display?.uiType === UiType.PASSWORD_INPUT,
          hasLabel: Boolean(_display?.label),
        }}
      >
        {content}
      </ContextInfoWithTooltip>
    );
  },
  // As with `contextInfo`, a read-only field gets no link even if its settings name a page.
  contextInfoLink: (content, { contextInfoLink }, { _display }) =>
    contextInfoLink && _display?.isEditable ? (
      <ContextInfoWithLink to={contextInfoLink}>{content}</ContextInfoWithLink>
    ) : (
      content
    ),
};

/**
 * The order of the keys above is the order of nesting: `contextInfo` ends up outermost and
 * `contextInfoLink` right around the field. Moving an entry changes the markup of fields that use
 * the default.
 */
export const ALL_ADDITIONS = Object.keys(ADDITIONS) as Addition[];

/** Wraps a field in additions, such as a tooltip. The first addition is the outermost. */
export const renderAdditions = (
  additions: readonly Addition[],
  fieldModel: FieldNode,
  content: ReactNode,
) =>
  additions.reduceRight<ReactNode>(
    (inner, addition) =>
      ADDITIONS[addition](inner, fieldModel._display?.uiTypeProps ?? {}, fieldModel),
    content,
  );
