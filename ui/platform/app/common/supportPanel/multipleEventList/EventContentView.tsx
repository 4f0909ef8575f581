/*
 * Renders the content items of a help topic in the order given. `ContentEntry` chooses a component
 * by the item's type, and the item's `id` serves as React key, so it must be unique within a
 * topic.
 */
import { Icon } from '../../../../components/icons/Icon';
import { TextEditor } from '../../../../components/textEditor/TextEditor';
import type { ContentItem } from '../../../../services/supportPanel/PersonalExperienceContentService';
import { CalloutBox } from './CalloutBox';
import './EventContentView.css';

/** The content of a help topic: its sections and highlighted notes. */
export const EventContentView = ({ content }: { content: readonly ContentItem[] }) => (
  <div className="c-event-content">
    {content.map((item) => (
      <ContentEntry key={item.id} {...item} />
    ))}
  </div>
);

/**
 * `type` is taken out here, so the components receive only the other fields as props. An unknown
 * type is logged and renders nothing, while the remaining items still appear.
 */
function ContentEntry({ type, ...item }: ContentItem) {
  if (type === 'SECTION') return <ContentSectionView {...item} />;
  if (type === 'CALLOUT') return <CalloutBox {...item} className="c-event-content__call-out" />;
  console.error(`Unknown content type - ${type}`);
  return null;
}

const ContentSectionView = ({
  title,
  icon,
  description,
}: Pick<ContentItem, 'title' | 'icon' | 'description'>) => (
  <section className="c-event-content__section">
    {(title || icon) && (
      <h4 className="c-event-content__section-title">
        {icon && <Icon icon={`icon-${icon}`} />}
        {title}
      </h4>
    )}
    {description && <TextEditor isReadonly isNoParagraphIndents value={description} />}
  </section>
);
