export { AiAgentChartMessageType as Display } from './AiAgentChartMessageType';
