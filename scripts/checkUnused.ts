import { readdirSync, readFileSync } from "node:fs";
import ts from "typescript";

/**
 * Second part of `npm run unused`: finds unused members of classes and shared objects, which knip doesn't check. A
 * member counts as used if its name occurs in other code or in a table. `@agreed` in its comment, or in that of its
 * class or object, keeps it.
 */
const folders = ["src", "dev", "server", "content", "bench", "scripts", "tests"];
/** Layouts and table schemas contain data that isn't checked. */
const data = /^src\/(ui|core\/tables)\/|\.test\.ts$/;

const paths = folders.flatMap((folder) =>
  readdirSync(folder, { recursive: true }).map((path) => `${folder}/${String(path)}`),
);
const sources = paths
  .filter((path) => path.endsWith(".ts"))
  .map((path) => ts.createSourceFile(path, readFileSync(path, "utf8"), ts.ScriptTarget.Latest, true));

const uses = new Map<string, number>();
const count = (name: string): unknown => uses.set(name, (uses.get(name) ?? 0) + 1);
function countNames(node: ts.Node): void {
  if (ts.isIdentifier(node)) count(node.text);
  else if (ts.isStringLiteralLike(node)) node.text.match(/[\w$]+/g)?.forEach(count);
  ts.forEachChild(node, countNames);
}

const isAgreed = (node: ts.Node): boolean => ts.getJSDocTags(node).some(({ tagName }) => tagName.text === "agreed");

/** The expression without type assertions. */
const withoutAssertions = (node: ts.Expression | undefined): ts.Expression | undefined =>
  node && (ts.isAsExpression(node) || ts.isSatisfiesExpression(node)) ? withoutAssertions(node.expression) : node;

function membersOf(statement: ts.Statement): readonly ts.NamedDeclaration[] {
  if (isAgreed(statement)) return [];
  if (ts.isClassDeclaration(statement)) return statement.members;
  if (!ts.isVariableStatement(statement)) return [];
  return statement.declarationList.declarations.flatMap(({ initializer }) => {
    const value = withoutAssertions(initializer);
    return value && ts.isObjectLiteralExpression(value) ? [...value.properties] : [];
  });
}

sources.forEach(countNames);
for (const table of readdirSync("cfg").filter((path) => path.endsWith(".json")))
  readFileSync(`cfg/${table}`, "utf8")
    .match(/[\w$]+/g)
    ?.forEach(count);
const unused = sources
  .filter(({ fileName }) => fileName.startsWith("src/") && !data.test(fileName))
  .flatMap((source) =>
    source.statements.flatMap(membersOf).flatMap((member) => {
      const name = member.name && ts.isIdentifier(member.name) ? member.name : undefined;
      if (!name || uses.get(name.text) !== 1 || isAgreed(member)) return [];
      return [`${source.fileName}:${source.getLineAndCharacterOfPosition(name.getStart()).line + 1} ${name.text}`];
    }),
  );

for (const member of unused) console.error(`${member} is unused`);
console.log(`unused: ${unused.length} members in ${sources.length} modules`);
if (unused.length) process.exitCode = 1;
