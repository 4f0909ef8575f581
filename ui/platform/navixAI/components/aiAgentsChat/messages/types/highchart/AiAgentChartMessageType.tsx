import { Markdown } from '../../../../../../components/markdown/Markdown';
import { ChartFromSource } from '../../charts/ChartFromSource';
import { IsWholeContext } from '../../markdown/IsWholeContext';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { readRecord, readResponse, readText } from '../../replyContent';
import './AiAgentChartMessageType.css';

/** A chart with a text above it. */
export function AiAgentChartMessageType({ message: { text } }: MessageDisplayProps) {
  const { message, chart } = readResponse(text);
  const words = readText(message);
  return (
    <div className="c-ai-agent-chart-reply">
      {words && <Markdown>{words}</Markdown>}
      {chart ? (
        <IsWholeContext value>
          <ChartFromSource source={JSON.stringify(chart)} />
        </IsWholeContext>
      ) : null}
    </div>
  );
}

export const highchartReply: MessageView = {
  Display: AiAgentChartMessageType,
  /** A reply without its chart can't be shown, even if it has a text. */
  findGap: (text) => (Object.keys(readRecord(readResponse(text).chart)).length ? undefined : 'all'),
};
