/*
 * Builds the common frame of card replies from a record that an agent has sent. Each part of the
 * record is read with a tolerant reader before it reaches a card component, so missing or
 * malformed parts become empty values. The header is worked out first and is left out if nothing
 * in it would be visible. The content comes from the caller as children, and the footer appears
 * only if there are actions.
 */
import type { ReactNode } from 'react';
import { Card2Body } from '../../../../../../components/cards/Card2Body';
import { Card2Footer } from '../../../../../../components/cards/Card2Footer';
import { Card2Frame } from '../../../../../../components/cards/Card2Frame';
import { Card2Header } from '../../../../../../components/cards/Card2Header';
import { Card2Main } from '../../../../../../components/cards/Card2Main';
import {
  SHAPE_BG_COLOR,
  type ShapeColor,
  SURFACE_COLOR,
  type SurfaceColor,
} from '../../../../../../components/cards/cardColors';
import { type MainAction, MainActions } from '../../../../../../components/cards/MainActions';
import {
  type ReplyRecord,
  readClassNames,
  readRecord,
  readRecords,
  readText,
} from '../../replyContent';
import './ReplyCard.css';

interface ReplyCardProps {
  /** The card as an agent has sent it, with its look and its header. */
  card: ReplyRecord;
  actions?: readonly MainAction[];
  children?: ReactNode;
}

/** The frame of all cards in the replies of chat agents. */
export function ReplyCard({ card, actions = [], children }: ReplyCardProps) {
  const { isSelected, modifications } = readRecord(card.cardProps);
  const { surface, shape, isDynamicContent, isSummaryCard } = readRecord(modifications);
  const header = readHeader(card.headerProps);
  return (
    <div className="c-ai-agent-card-wrapper">
      <Card2Frame
        isSelected={Boolean(isSelected)}
        modifications={{
          surface: { bgColor: findColor<SurfaceColor>(SURFACE_COLOR, surface) },
          shape: { bgColor: findColor<ShapeColor>(SHAPE_BG_COLOR, shape) },
          isDynamicContent: Boolean(isDynamicContent),
          isSummaryCard: Boolean(isSummaryCard),
          hasBorder: false,
        }}
      >
        {header && <Card2Header {...header} />}
        <Card2Body>
          <Card2Main>
            <div className="c-ai-agent-card-wrapper__content">{children}</div>
          </Card2Main>
        </Card2Body>
        {actions.length > 0 && (
          <Card2Footer>
            <MainActions actions={actions} />
          </Card2Footer>
        )}
      </Card2Frame>
    </div>
  );
}

/**
 * Compares with the values of the map, not with its keys. A colour that isn't among them gives
 * `undefined`, so an agent's own colour never reaches the frame.
 */
const findColor = <Color extends string>(colors: Readonly<Record<string, Color>>, given: unknown) =>
  Object.values(colors).find((color) => color === readRecord(given).bgColor);

/** Returns `undefined` if a card's header has nothing to show. */
function readHeader(headerProps: unknown) {
  const props = readRecord(headerProps);
  const icon = readRecord(props.iconProps);
  const tooltip = readRecord(props.tooltipProps);
  const header = {
    title: readText(props.title),
    secondaryTitle: readText(props.secondaryTitle),
    iconProps: { icon: readClassNames(icon.icon), title: readText(icon.title) },
    tagsProps: readRecords(props.tagsProps).flatMap(readTag),
    tooltipProps: readText(tooltip.text)
      ? {
          text: readText(tooltip.text),
          textTitle: readText(tooltip.textTitle),
          tooltipTrackingId: readText(tooltip.tooltipTrackingId),
        }
      : undefined,
  };
  const { title, secondaryTitle, iconProps, tagsProps, tooltipProps } = header;
  // A heading level or an icon's title alone doesn't make a header. `tagsProps[0]` is the first
  // tag that `readTag` has kept, so a list of tags without texts counts as empty, too.
  const isEmpty = ![title, secondaryTitle, iconProps.icon, tagsProps[0], tooltipProps].some(
    Boolean,
  );
  // The text "3" becomes 3. Zero, and texts that aren't numbers, become `undefined`.
  const headingLevel = Number(props.headingLevel) || undefined;
  return isEmpty ? undefined : { ...header, headingLevel };
}

/** A predefined tag has its own text. Any other tag without a text is left out. */
function readTag({ key, label, modifiers }: ReplyRecord, index: number) {
  const classes = readClassNames(modifiers);
  // Compares whole class names, so "m-predefined-x" wouldn't count.
  const isPredefined = classes.split(' ').includes('m-predefined');
  const text = isPredefined ? undefined : readText(label);
  // The index is the one before tags are left out: if the second of three tags is dropped, the
  // third still gets the key "2".
  const tag = { key: readText(key) || String(index), label: text, modifiers: classes };
  // The caller uses `flatMap`, where an empty array removes the tag.
  return isPredefined || text ? [tag] : [];
}
