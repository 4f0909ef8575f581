import { type ReplyRecord, readRecord, readRecords, readText } from '../../replyContent';
import { CardTable } from './CardTable';

const TABLE_BUTTONS_ID = 'b8e4f2a3-6c9d-4b02-af7e-9a3d2e5c8b4f';

/** The data of a card: labels, each with a value or a table. */
export const MainContentDataList = ({ data }: { data: unknown }) =>
  readRecords(data).map((item, index) => {
    // Contains the index, since agents may give two items the same id.
    const key = `${readText(item.id)}-${index}`;
    const table = readRecord(item.value);
    if (table.type !== 'table') return <DataRow key={key} item={item} />;
    return (
      <div key={key} className="c-ai-agent-card-wrapper__table-section">
        <div className="c-ai-agent-card-wrapper__data-label">{readText(item.label)}</div>
        <CardTable table={table} buttonsTrackingId={TABLE_BUTTONS_ID} />
      </div>
    );
  });

/** A row of an AI agent's card. Agents send `value` as a text, or as a record with `children`. */
export const DataRow = ({ item: { label, value } }: { item: ReplyRecord }) => (
  <div className="c-ai-agent-card-wrapper__data-row">
    <div className="c-ai-agent-card-wrapper__data-label">{readText(label)}</div>
    <div className="c-ai-agent-card-wrapper__data-value">
      {readText(value) || readText(readRecord(value).children)}
    </div>
  </div>
);
