/** Parses XML documents into a tree of elements. */

import { parse, type TNode } from 'txml';

export class XmlElement {
  readonly name: string;
  readonly attributes: Readonly<Record<string, string | null>>;
  readonly children: readonly XmlElement[];
  /** Text directly inside the element, without that of its children. */
  readonly text: string;

  constructor({ tagName, attributes, children }: TNode) {
    this.name = tagName;
    this.attributes = attributes;
    this.children = elementsOf(children);
    this.text = children.filter((one) => typeof one === 'string').join('');
  }

  /** Returns the first descendant with that name. */
  find(name: string): XmlElement | undefined {
    for (const child of this.children) {
      const found = child.name === name ? child : child.find(name);
      if (found) return found;
    }
    return undefined;
  }
}

/** Returns the root element. */
export function readXml(text: string): XmlElement {
  const options = { decodeEntities: true, skipXmlDeclaration: true, selfClosingTags: [] };
  const [root] = elementsOf(parse(text, options) as TNode[]);
  if (!root) throw new Error('no XML');
  return root;
}

function elementsOf(nodes: (TNode | string)[]): XmlElement[] {
  return nodes.filter((one) => typeof one !== 'string').map((one) => new XmlElement(one));
}
