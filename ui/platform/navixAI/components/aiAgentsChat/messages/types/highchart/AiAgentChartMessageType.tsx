import { Markdown } from '../../../../../../components/markdown/Markdown';
import { ChartFromSource } from '../../charts/ChartFromSource';
import { IsWholeContext } from '../../markdown/IsWholeContext';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { readRecord, readResponse, readText } from '../../replyContent';
import './AiAgentChartMessageType.css';

/** A chart, with words above it. */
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
  /** Without its chart, the words above it say too little. */
  findGap: (text) => (Object.keys(readRecord(readResponse(text).chart)).length ? undefined : 'all'),
};
