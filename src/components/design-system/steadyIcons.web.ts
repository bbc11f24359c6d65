// Beside a long label a browser would squeeze the icon, and the icon library passes no style on.
const rule = document.createElement('style');
rule.textContent = 'svg{flex-shrink:0}';
document.head.append(rule);

export {};
