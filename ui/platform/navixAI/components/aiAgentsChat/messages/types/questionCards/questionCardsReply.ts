export { AiAgentQuestionCardMessageDisplay as Display } from './AiAgentQuestionCardMessageDisplay';
export {
  enrichQuestionCardsPayload as enrichPayload,
  findQuestionCardsGap as findGap,
} from './questionCards';
