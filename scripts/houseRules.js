/** The project's own lint rules. */
export default {
  meta: { name: "house" },
  rules: {
    "private-by-word": {
      create: (context) => ({
        PropertyDefinition: ({ key }) => refuseHash(context, key),
        MethodDefinition: ({ key }) => refuseHash(context, key),
      }),
    },
    "fixed-constants": {
      create: (context) => ({
        VariableDeclarator: (node) => refuseChangeable(context, node),
      }),
    },
    "known-properties": {
      create: (context) => ({
        CallExpression: (node) => refuseUnknown(context, node),
      }),
    },
  },
};

/**
 * `#name` is parsed as a `PrivateIdentifier`, both for fields and methods. Other keys pass.
 */
function refuseHash(context, node) {
  if (node.type === "PrivateIdentifier") context.report({ node, message: "Write `private`, not `#`." });
}

/**
 * Reports `Object.assign(a, { b: 1 })`, but neither `{ [key]: 1 }` nor a variable as second
 * argument, since their names aren't known here. Plain calls such as `f()` have no
 * `callee.object`.
 */
function refuseUnknown(context, { callee, arguments: [, values] }) {
  const assigns = callee.object?.name === "Object" && callee.property?.name === "assign";
  const isNamed = values?.type === "ObjectExpression" && !values.properties.some(({ computed }) => computed);
  if (assigns && isNamed)
    context.report({
      node: callee,
      message: "Write `assign`: it refuses what the target hasn't got. `Object.assign` is for adding something new.",
    });
}

/**
 * Destructuring has no `id.name`, and a declaration may lack `init`: both pass. `UP = new
 * Vector3()` is reported, `up = new Vector3()` isn't, as only names in capitals count as
 * constants.
 */
function refuseChangeable(context, { id, init }) {
  const isConstant = /^[A-Z][A-Z_0-9]*$/.test(id.name ?? "");
  if (isConstant && init?.type === "NewExpression" && init.callee.name === "Vector3")
    context.report({ node: init, message: "Write `fixedVector`: operations such as `sub` would change the constant." });
}
