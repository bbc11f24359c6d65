import { holdPrompts } from '@/lib/prompts/promptTurn';

import { createKeyValueStore } from './createKeyValueStore';
import { holdPage } from './holdPage';
import { inSystemLanguage } from './inSystemLanguage.web';
import type { SupportChat } from './supportChat';

/*
 * The chat's library throws in a browser. This panel stands in for it: it names who speaks and keeps each
 * conversation under its token, so that a mix-up would be seen. Nobody answers.
 */

const STYLES = `
.support-chat { width: min(480px, 100vw); max-width: none; height: min(720px, 100dvh); max-height: none; margin: auto auto 0;
  padding: 0; border: 0; border-radius: 24px 24px 0 0; color: #111827; font: 15px/22px PlusJakartaSans, system-ui, sans-serif; }
.support-chat[open] { display: flex; flex-direction: column; }
.support-chat::backdrop { background: rgba(0, 0, 0, .45); }
.support-chat header, .support-chat form { display: flex; align-items: center; gap: 8px; padding: 16px; }
.support-chat header { border-bottom: 1px solid #e5e7eb; }
.support-chat h2 { flex: 1; margin: 0; font: 700 17px/24px PlusJakartaSansBold, system-ui, sans-serif; overflow-wrap: anywhere; }
.support-chat [role=log] { flex: 1; overflow: auto; padding: 16px; }
.support-chat p { width: fit-content; max-width: 80%; margin: 0 0 8px auto; padding: 8px 14px; border-radius: 18px; background: #fff1e6; overflow-wrap: anywhere; }
.support-chat input { flex: 1; min-width: 0; padding: 10px 16px; border: 1px solid #d1d5db; border-radius: 22px; font: inherit; }
.support-chat button { min-height: 44px; padding: 0 16px; border: 0; border-radius: 22px; background: #111827; color: #fff; font: inherit; cursor: pointer; }`;

const TEXTS = {
  en: { title: 'Support chat', hint: 'Write to support', guest: 'Guest', close: 'Close', send: 'Send' },
  de: {
    title: 'Support-Chat',
    hint: 'Schreib dem Support',
    guest: 'Gast',
    close: 'Schließen',
    send: 'Senden',
  },
  es: {
    title: 'Chat de soporte',
    hint: 'Escribe a soporte',
    guest: 'Invitado',
    close: 'Cerrar',
    send: 'Enviar',
  },
};

const conversations = createKeyValueStore('support-chat');

let token: string | null = null;
/** The panel on the screen. */
let shown: { token: string | null; close(): void } | undefined;
let session: { lines?: string[]; email?: string; nickname?: string; strings: Record<string, string> } = {
  strings: {},
};

const element = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]> = {},
): HTMLElementTagNameMap[Tag] => Object.assign(document.createElement(tag), properties);

function show() {
  if (document.querySelector('.support-chat')) return;
  // The token counts only when a session begins: one that is under way keeps its conversation.
  const lines: string[] = (session.lines ??= (token && conversations.getString(token)?.split('\n')) || []);
  const texts = inSystemLanguage(TEXTS);
  const panel = element('dialog', { className: 'support-chat', ariaLabel: texts.title });
  const close = () => panel.close();
  const header = element('header');
  const log = element('div', { role: 'log' });
  const form = element('form');
  const field = element('input', {
    placeholder: texts.hint,
    ariaLabel: texts.hint,
    autofocus: true,
  });
  const draw = (line: string) => log.appendChild(element('p', { textContent: line })).scrollIntoView();

  header.append(
    element('h2', {
      textContent: `${texts.title} · ${session.nickname ?? session.email ?? texts.guest}`,
      title: JSON.stringify(session.strings),
    }),
    element('button', { textContent: texts.close, onclick: close }),
  );
  form.append(field, element('button', { textContent: texts.send }));
  form.onsubmit = (event) => {
    event.preventDefault();
    const line = field.value.trim();
    if (!line) return;
    lines.push(line);
    if (token) conversations.set(token, lines.join('\n'));
    draw(line);
    field.value = '';
  };

  // Escape is kept from the page, and answered when the key comes up: what lies below also closes on it.
  panel.onkeydown = (event) => void (event.key === 'Escape' && event.preventDefault());
  panel.onkeyup = (event) => {
    event.stopPropagation();
    if (event.key === 'Escape') close();
  };
  const releasePrompts = holdPrompts('sheet');
  const releasePage = holdPage({ onBack: close, onPageLeft: close });
  shown = { token, close };
  panel.onclose = () => {
    shown = undefined;
    panel.remove();
    releasePrompts();
    releasePage();
  };
  panel.append(element('style', { textContent: STYLES }), header, log, form);
  document.body.append(panel);
  panel.showModal();
  lines.forEach(draw);
}

export const supportChat: SupportChat = {
  configure() {},
  setTokenId(next) {
    token = next;
    // Another tab has signed in somebody else, or out.
    if (next && next !== shown?.token) shown?.close();
  },
  setUserEmail: (email) => void (session.email = email),
  setUserNickname: (nickname) => void (session.nickname = nickname),
  setSessionString: (key, value) => void (session.strings[key] = value),
  resetSession() {
    session = { strings: {}, lines: token ? conversations.getString(token)?.split('\n') : undefined };
  },
  show,
};
