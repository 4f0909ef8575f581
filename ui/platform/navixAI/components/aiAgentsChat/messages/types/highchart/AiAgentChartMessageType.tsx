import { Markdown } from '../../../../../../components/markdown/Markdown';
import { ChartFromSource } from '../../charts/ChartFromSource';
import { IsWholeContext } from '../../markdown/IsWholeContext';
import type { MessageDisplayProps } from '../../messageTypes';
import { readResponse, readText } from '../../replyContent';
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
