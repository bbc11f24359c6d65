/** Loaded within each call: a build without the chat's native half fails there, where it is caught. */
// eslint-disable-next-line @typescript-eslint/no-require-imports
const crisp = () => require('react-native-crisp-chat-sdk') as typeof import('react-native-crisp-chat-sdk');

export interface SupportChat {
  configure(websiteId: string): void;
  /** The token decides which conversation is shown. */
  setTokenId(token: string | null): void;
  setUserEmail(email: string): void;
  setUserNickname(nickname: string): void;
  /** What the agent sees beside the conversation. */
  setSessionString(key: string, value: string): void;
  /** Ends the session. With a token still set, the next one leads back into that token's conversation. */
  resetSession(): void;
  show(): void;
}

export const supportChat: SupportChat = {
  configure: (websiteId) => crisp().configure(websiteId),
  setTokenId: (token) => crisp().setTokenId(token),
  setUserEmail: (email) => crisp().setUserEmail(email, null),
  setUserNickname: (nickname) => crisp().setUserNickname(nickname),
  setSessionString: (key, value) => crisp().setSessionString(key, value),
  resetSession: () => crisp().resetSession(),
  show: () => crisp().show(),
};
