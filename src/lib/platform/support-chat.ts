import * as Crisp from 'react-native-crisp-chat-sdk';

export interface SupportChat {
  configure(websiteId: string): void;
  /** The conversation hangs on the token. */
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
  configure: (websiteId) => Crisp.configure(websiteId),
  setTokenId: (token) => Crisp.setTokenId(token),
  setUserEmail: (email) => Crisp.setUserEmail(email, null),
  setUserNickname: (nickname) => Crisp.setUserNickname(nickname),
  setSessionString: (key, value) => Crisp.setSessionString(key, value),
  resetSession: () => Crisp.resetSession(),
  show: () => Crisp.show(),
};
